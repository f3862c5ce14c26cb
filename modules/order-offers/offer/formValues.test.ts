/*
 * Pins down how an offer's values are gathered from its blocks, written out for the server and the
 * reports, checked, and read back as dates.
 */
import {
  dayOf,
  findErrors,
  getDateFieldValue,
  prepareFormForBackend,
  REQUIRED_MESSAGE,
  rawValuesTextOf,
  valuesOf,
  valuesTextOf,
} from './formValues'

test('values keep the place where their key first came, also one that looks like a number', () => {
  // `PRICE` comes twice: the map keeps its first place and its last value, ' 2 ' with the spaces.
  // A plain object would list '7' first.
  const detailsBlocks = [
    {details: [{key: 'START_DATE'}, {key: 'PRICE', value: '1'}]},
    {details: [{key: '7'}, {key: 'PRICE', value: ' 2 '}]},
  ]
  const values = new Map(valuesOf({detailsBlocks})).set('START_DATE', {year: 2027, month: 1, day: 5})

  expect(prepareFormForBackend(values)).toEqual([
    {key: 'START_DATE', value: '2027-01-05'},
    {key: 'PRICE', value: ' 2 '},
    {key: '7', value: ''},
  ])
  expect(valuesTextOf(values)).toBe('{"START_DATE":"2027-01-05","PRICE":" 2 ","7":""}')
  expect(rawValuesTextOf(values)).toContain('"START_DATE":"2027-01-05T00:00:00.000Z"')
})

const INVALID = 'Введите корректную сумму'

test.each([
  ['  ', true, REQUIRED_MESSAGE],
  ['', false, undefined],
  [' 1 500 рублей', true, undefined],
  ['-.5', true, undefined],
  [',', false, INVALID],
  ['от 500', true, INVALID],
])('the price "%s", required: %s, gives %s', (price, required, message) => {
  // Text is trimmed before the check, so '  ' counts as empty. A lone ',' is not empty and fails
  // even where the price is optional.
  expect(findErrors([{key: 'PRICE', required}], new Map([['PRICE', price]]))[0]?.[1]).toBe(message)
})

test("the server's date is the day that it names, and any other text is shown as it came", () => {
  expect(dayOf('2024-05-20')).toEqual({year: 2024, month: 5, day: 20})
  // A time without a zone is read as local, so 23:30 stays on the 20th in whatever zone the test
  // runs.
  expect(dayOf('2024-05-20T23:30:00')).toEqual({year: 2024, month: 5, day: 20})
  // '2024-13-45' has the shape of a date but makes an invalid one, so it falls back to the text.
  expect(['после 15', '2024-13-45', ''].map(getDateFieldValue)).toEqual(['после 15', '2024-13-45', ''])
})
