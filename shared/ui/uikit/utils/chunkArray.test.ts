/*
 * Cuts strings by twos: five characters leave one over, which goes last or first; four leave none.
 */
import {chunkArray} from './chunkArray'

test.each([
  ['12345', false, '12 34 5'],
  ['12345', true, '1 23 45'],
  ['1234', true, '12 34'],
  ['', true, ''],
])('"%s" by two, the remainder first: %s', (list, remainderFirst, expected) => {
  const chunks = chunkArray([...list], 2, remainderFirst)
  expect(chunks.map(chunk => chunk.join('')).join(' ')).toBe(expected)
})
