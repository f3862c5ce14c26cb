/*
 * Builds one flat list of what the search can recognise. Each entry carries its own test of an
 * order, so whoever filters by it need not know its kind.
 */
import {isOnlyRemote, type Order} from './order'
import {DISTRICTS} from './orders/districts'
import type {Place} from './orders/Specialty'
import {SPECIALTIES} from './orders/specialties'

/** Something that the search recognises in a text: a service, a place, where the work is done, a time. */
export interface SearchEntity {
  /**
   * Unique only within a type: "1" is both a place and a time, so a look-up needs the type as
   * well.
   */
  id: string
  title: string
  type: 'PSERVICE' | 'GEO' | 'ALLOC' | 'TIME'
  suits(order: Order): boolean
}

export const PLACES: {id: string; title: string; place: Place}[] = [
  {id: '1', title: 'У клиента', place: 'client'},
  {id: '2', title: 'У меня', place: 'specialist'},
  {id: '3', title: 'Дистанционно', place: 'remote'},
]

const TIMES = [
  {id: '1', title: 'Вечером', words: /вечер|после 1[789]/},
  {id: '2', title: 'В выходные', words: /выходн|суббот|воскрес/},
]

export const SEARCH_ENTITIES: SearchEntity[] = [
  ...SPECIALTIES.map(
    ({id, name}): SearchEntity => ({
      id: String(id),
      title: name,
      type: 'PSERVICE',
      suits: order => order.specialty.id === id,
    }),
  ),
  ...DISTRICTS.map(
    ({code, name}): SearchEntity => ({
      id: code,
      title: name,
      type: 'GEO',
      // An order that is only remote has a district in its location too, and would match it
      // without the first check.
      suits: order => !isOnlyRemote(order) && order.location.district.code === code,
    }),
  ),
  ...PLACES.map(
    ({id, title, place}): SearchEntity => ({
      id,
      title,
      type: 'ALLOC',
      suits: order => order.places.includes(place),
    }),
  ),
  ...TIMES.map(
    ({id, title, words}): SearchEntity => ({
      id,
      title,
      type: 'TIME',
      // The patterns are in lower case, hence the lowering of the text. A missing schedule adds an
      // empty string, not the word "undefined".
      suits: order => words.test(`${order.schedule?.text ?? ''} ${order.description}`.toLowerCase()),
    }),
  ),
]

/** A service taken from the search history is the same service. */
export const findSearchEntity = (id: string, type: string) =>
  SEARCH_ENTITIES.find(entity => entity.id === id && entity.type === type.replace('_HISTORY', ''))
