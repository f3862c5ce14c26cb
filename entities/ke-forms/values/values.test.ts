/*
 * Checks the form's value helpers on small hand-made elements and nodes: typed text becoming
 * nodes, ticks, server errors, submitted values, copy numbering, the search for an error and the
 * time mask. The nodes come from `updateValue` itself, so a change there also shows in the cases
 * of other helpers.
 */
import type {KEFormBaseElement} from '../protocol/elementRecords'
import type {PlainValue} from '../protocol/formRecords'
import {
  addIndexToValueIds,
  findElementWithErrorId,
  getHighestValueIndex,
  getValuesFormElement,
  isAnyErrorInElements,
} from './elementTree'
import {handleChangeElementError, isTicked, parseSubmitFormRequest, updateValue} from './nodes'
import {TIME_PATTERN, timeTextFormatter} from './textFormatters'

const node = (value: PlainValue, type = 'STRING', id = 'n') => updateValue({id, type, value})
const input = (id: string, error?: string): KEFormBaseElement => ({
  type: 'Input',
  id,
  error,
  value: node('', 'STRING', id),
})
/**
 * The row puts the inputs two levels below the copy, so a helper that looked at direct children
 * alone would miss them.
 */
const copy = (...elements: KEFormBaseElement[]) => ({
  type: 'Copied',
  elements: [{type: 'RowGroup', elements}],
})

// `Number('')` is 0, so an emptied INT field holds 0 and not null. `Boolean('false')` is true
// because the text isn't empty.
test.each([
  ['INT', '', {i: 0}],
  ['INT', 'x', {i: Number.NaN}],
  ['FLOAT', '1,5', {f: 1.5}],
  ['BOOLEAN', 'false', {b: true}],
  ['BOOLEAN', '', {b: false}],
])('a %s node takes %j as %j', (type, typed, members) => {
  // `toEqual` takes NaN as equal to NaN, which `===` would not.
  expect(node(typed, type).value).toEqual(members)
})

test('only a true truth value and the exact text "true" are ticks', () => {
  expect([node(true, 'BOOLEAN'), node('true'), node('TRUE'), node(1, 'INT'), null].map(isTicked)).toEqual([
    true,
    true,
    false,
    false,
    false,
  ])
})

// Texts are compared trimmed, '5' is already the number 5 inside its node, and two missing nodes
// both read as null, so in these cases the error stays.
test.each([
  [node('Анна'), node(' Анна '), 'Ошибка'],
  [node('Анна'), node('Анн'), undefined],
  [node(5, 'INT'), node('5', 'INT'), 'Ошибка'],
  [null, null, 'Ошибка'],
])('an error found in %j while the field holds %j shows as %s', (originalValue, currentValue, shown) => {
  expect(handleChangeElementError({error: 'Ошибка', originalValue, currentValue})).toBe(shown)
})

test('nodes go under their own ids, lists in their order, and empty fields not at all', () => {
  // Both copies keep the key `x` in their own records; the ids inside the nodes differ, `x.2` and
  // `x.3`.
  const copies = [2, 3].map(index => getValuesFormElement(addIndexToValueIds(copy(input('x')), index)))
  expect(
    parseSubmitFormRequest({field: node(2, 'INT', 'other'), none: null, '': node('lost'), copies}),
  ).toEqual([
    {nodeId: 'other', type: 'INT', i: 2},
    {nodeId: 'x.2', type: 'STRING', s: ''},
    {nodeId: 'x.3', type: 'STRING', s: ''},
  ])
})

// Compared as text, 9 would beat 10. `y99` has no point before its digits and counts as 0.
test('the highest ending counts as a number, wherever it stands', () => {
  expect(getHighestValueIndex([copy(input('x.10')), copy(input('x.9'), input('y99'))])).toBe(10)
  expect(getHighestValueIndex([])).toBe(0)
})

// The group's id becomes the prefix `jobs`, the second copy turns it into `jobs.1.`, and the row
// hands that on unchanged.
test("the first error is found under its copy's name; a toast's counts, but there is nothing to scroll to", () => {
  const toast = {type: 'Notice', variant: 'AUTO', error: 'Ошибка'}
  const group = {type: 'CopyGroup', id: 'jobs', elements: [copy(input('x')), copy(input('x', 'Ошибка'))]}
  expect(findElementWithErrorId([toast, group, input('later', 'Ошибка')])).toBe('jobs.1.x')
  expect([findElementWithErrorId([toast]), isAnyErrorInElements([toast])]).toEqual([undefined, true])
})

// Erasing the colon of '21:' has to leave '21', or the colon would come straight back. '24:' and
// '12:6' are still formatted, and it is the pattern that refuses them.
test.each([
  ['', '7', '07:', true],
  ['', '2', '2', true],
  ['2', '24', '24:', false],
  ['21:', '21', '21', true],
  ['12:', '12:6', '12:6', false],
  ['12:3', '12:34', '12:34', true],
  ['12:34', '12:345', '12345', false],
])('after %j the time %j becomes %j; taken: %s', (previous, typed, formatted, isTaken) => {
  expect(timeTextFormatter(previous, typed)).toBe(formatted)
  expect(new RegExp(TIME_PATTERN).test(formatted)).toBe(isTaken)
})
