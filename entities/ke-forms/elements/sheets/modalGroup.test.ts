/*
 * Checks the list functions behind a sheet on plain objects, with nothing rendered: validation,
 * taking over the form's values, and restoring a snapshot. Errors are gathered from the flattened
 * tree, so one set on a nested element is seen as well.
 */
import type {KEFormBaseElement} from '../../protocol/elementRecords'
import type {PlainValue} from '../../protocol/formRecords'
import {flattenElements} from '../../values/elementTree'
import {updateValue} from '../../values/nodes'
import {restoreModalElements, syncModalElementsWithFormValues, validateModalElements} from './modalGroup'

/**
 * The shared id 'n' does no harm, since values are looked up by the element's id and not the
 * node's.
 */
const node = (value: PlainValue, type = 'STRING') => updateValue({id: 'n', type, value})
const required = (id: string, fields?: Partial<KEFormBaseElement>) => ({
  type: 'Input',
  id,
  isRequired: true,
  value: node(''),
  ...fields,
})
const row = (...elements: KEFormBaseElement[]) => ({type: 'RowGroup', elements})
/**
 * An error reset to null counts as none.
 */
const errorsOf = (elements: KEFormBaseElement[]) =>
  flattenElements(elements).flatMap(({error}) => error ?? [])
const validate = (elements: KEFormBaseElement[]) => validateModalElements(elements, id => id === 'hidden')

// `isValid` is true for the deeper one although it is empty: it stands on the third level, and the
// check stops at the second.
test.each([
  ['an empty text', required('a'), false],
  ['a zero', required('a', {value: node(0, 'INT')}), false],
  ['a direct child', row(required('a')), false],
  ['a text', required('a', {value: node('да')}), true],
  ['a hidden one', required('hidden'), true],
  ['a deeper one', row(row(required('a'))), true],
])('%s is checked', (_what, element, isValid) => {
  expect(validate([element]).isValid).toBe(isValid)
})

test("once filled, the sheet's own error goes and the server's stays", () => {
  const {checked} = validate([required('own'), required('sent', {error: 'Введите данные'})])
  expect(errorsOf(checked)).toEqual(['Введите данные', 'Введите данные'])

  // 'sent' had the same text before the check, so it was never marked as the sheet's own and keeps
  // its error.
  const filled = validate(syncModalElementsWithFormValues(checked, () => node('да')))
  expect(filled.isValid).toBe(true)
  expect(filled.checked.map(({error}) => error)).toEqual([null, 'Введите данные'])
})

// 'deep' has a snapshot value too, but on the third level it gets neither an error nor a restore.
test('a restore reaches two levels, and takes the own errors with it', () => {
  const {checked} = validate([required('top'), row(required('child'), row(required('deep')))])
  const restored: string[] = []
  const snapshot = {top: node('1'), child: node('2'), deep: node('3')}
  expect(errorsOf(restoreModalElements(checked, snapshot, id => restored.push(id)))).toEqual([])
  expect(restored).toEqual(['top', 'child'])
})
