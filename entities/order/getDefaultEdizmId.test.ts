/*
 * Checks, case by case, which unit's id is chosen from a price element.
 */
import {getDefaultEdizmId} from './getDefaultEdizmId'

const hour = {id: 1, name: 'час'}
/**
 * Its name equals `DEFAULT_EDIZM`. It stands second in its lists, so simply taking the first unit
 * would give 1 and not 2.
 */
const service = {id: 2, name: 'усл.'}
const metre = {id: 3, name: 'м²'}

test.each([
  ['the selected unit', {edizms: [hour, service, {...metre, selected: true}]}, 3],
  ['else the service as a whole', {edizms: [hour, service]}, 2],
  ['else the first', {edizms: [metre, hour]}, 3],
  ['none of an empty list', {edizms: [], edizm: hour}, undefined],
  ['the one fixed unit', {edizm: hour}, 1],
  ['none for a unit given as text', {edizm: 'час'}, undefined],
  ['none without a price', undefined, undefined],
])('the form starts with %s', (_, element, id) => expect(getDefaultEdizmId(element)).toBe(id))
