/*
 * Checks the rules of the game without drawing anything: the shuffle, the cell size, the clock's
 * text and the signed result.
 */
import {createHash} from 'node:crypto'
import {cellSide, clockText, createShuffledArray, signResult} from './gameRules'

test('every number stands in one cell, and two games differ', () => {
  const numbers = createShuffledArray()
  expect(numbers).not.toEqual(createShuffledArray())
  expect(numbers.sort((a, b) => a - b)).toEqual(Array.from({length: 25}, (_, index) => index + 1))
})

// 392.7 less the margins of 52 is floored to 340 before the division by five, hence 68 and not
// 68.14.
test.each([
  [412, 72],
  [390, 67.6],
  [392.7, 68],
])('a window %d wide has cells of %d', (width, side) => expect(cellSide(width)).toBe(side))

test.each([
  [999.9, '00:00'],
  [65_300, '01:05'],
  [6_000_000, '100:00'],
])('%d ms read %s', (elapsed, text) => expect(clockText(elapsed)).toBe(text))

// The hash is taken over the number's own text, so 23.450 loses its last zero, and 23,456.5 ms
// round up to 23.457 s.
test.each([
  [23_456.5, '23.457'],
  [23_450.2, '23.45'],
  [23_000, '23'],
])('%d ms are signed as %s', (elapsed, text) => {
  const hash = createHash('md5').update(`1001-${text}-метка`).digest('hex')
  expect(signResult('1001', elapsed, 'метка')).toEqual({prepId: '1001', result: Number(text), hash})
})
