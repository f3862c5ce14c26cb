/*
 * Checks the number helpers: Russian plural forms, grouped digits, badge texts, byte sizes,
 * interpolation and weekday names. The tables hold the borderline inputs, and each test calls the
 * helpers directly, with no shared state.
 */
import {bytesToMB, getSizeInBytes} from './bytes'
import {createLinearInterpolation} from './numbers'
import {convertNumberBadgeCountToText, prettyNumber} from './numberTexts'
import {plural} from './plural'
import {getWeekdayDeclension} from './weekdays'

// The last two digits decide before the last one does: 111 ends in 11 and takes the third form,
// though 101 takes the first. NaN fails each comparison and so falls through to the third form.
test.each([
  ['заказ', [1, 21, 101, -1]],
  ['заказа', [2, 4, 22, 1002]],
  ['заказов', [0, 5, 11, 14, 111, 1000, Number.NaN]],
])('"%s" goes with %j', (form, counts) => {
  for (const count of counts) expect(plural(count, 'заказ', 'заказа', 'заказов')).toBe(form)
})

// The minus counts towards the length: "-1234" has five characters and is grouped, while "1234"
// has four and is not. '100000' is a text, so `fixTo` adds no decimals to it.
test.each<[Parameters<typeof prettyNumber>, string]>([
  [[null], ''],
  [[0], '0'],
  [[1234], '1234'],
  [[-1234], '-1\u202f234'],
  [['100000', {fixTo: 2}], '100\u202f000'],
  [[0.5, {fixTo: 2, replaceDot: true}], '0,50'],
  [[12345.6, {fixTo: 0}], '12\u202f346'],
  [[1234567.891, {replaceDot: true, digitsSeparator: ' '}], '1 234 567,891'],
])('the number %j reads "%s"', (args, text) => {
  expect(prettyNumber(...args)).toBe(text)
})

test('a badge shows nothing below 1 and stops at its maximum', () => {
  expect([-3, 0, 99, 100].map(count => convertNumberBadgeCountToText(count))).toEqual(['', '', '99', '99+'])
})

// The last text holds half of a surrogate pair, which UTF-8 encoding replaces with a three-byte
// character. An emoji takes four bytes.
test('sizes are those of UTF-8', () => {
  for (const text of ['', 'abc', 'привет', '5 ₽', 'a🙂b', 'half \ud83d of a pair']) {
    expect(getSizeInBytes(text)).toBe(Buffer.byteLength(text))
  }
  expect(getSizeInBytes([1, 2])).toBe(5)
  expect(bytesToMB(1000000)).toBe(0.95)
})

// At 100 the later of the two points wins, which gives 5. At 150 the line is halfway from 5 to 3,
// which gives 4.
test('an interpolation is level outside its points and jumps where two coincide', () => {
  const map = createLinearInterpolation([0, 100, 100, 200], [0, 1, 5, 3])
  expect([-10, 50, 100, 150, 1000].map(map)).toEqual([0, 0.5, 5, 4, 3])
})

// `toThrow` with a text looks for it within the message, so a fragment of the reason is enough.
test.each([
  [[0, 1], [0], 'length does not match'],
  [[0], [0], 'not a range'],
  [[0, 2, 1], [0, 1, 2], 'not in ascending order'],
])('an interpolation from %j to %j is refused', (input, output, reason) => {
  expect(() => createLinearInterpolation(input, output)).toThrow(reason)
})

test('weekdays count from Sunday', () => {
  expect(getWeekdayDeclension(3, 'accusative')).toBe('среду')
  expect(() => getWeekdayDeclension(7, 'accusative')).toThrow('Day index must be between 0 and 6')
})
