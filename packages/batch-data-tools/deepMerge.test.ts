/*
 * Checks merging by field and by list position, what replaces instead of merging (null, a date, a
 * list against an object), and that the sources stay untouched.
 */
import {deepMerge} from './deepMerge'

test.each([
  [{a: {b: 1, c: 1}}, {a: {b: 2, c: undefined, d: 2}}, {a: {b: 2, c: 1, d: 2}}],
  [{a: [{b: 1}, 1]}, {a: [{c: 2}]}, {a: [{b: 1, c: 2}, 1]}],
  [
    {a: {b: 1}, c: null},
    {a: null, c: {d: 2}},
    {a: null, c: {d: 2}},
  ],
  [
    {a: [1], b: {c: 1}},
    {a: {c: 2}, b: [2]},
    {a: {c: 2}, b: [2]},
  ],
  [{a: {b: 1}}, {a: new Date(0)}, {a: new Date(0)}],
])('%j under %j gives %j, and both stay as they were', (earlier, later, merged) => {
  const before = JSON.stringify([earlier, later])
  expect(deepMerge(earlier, later)).toEqual(merged)
  expect(JSON.stringify([earlier, later])).toBe(before)
})

test('a field "__proto__" of a parsed text is left out', () => {
  // `JSON.parse` makes an own field of this name. Assigned to the merged object, it would become
  // its prototype, and `level` would read 'error'.
  const merged = deepMerge(JSON.parse('{"__proto__": {"level": "error"}, "id": 1}'))
  expect([merged.id, merged.level]).toEqual([1, undefined])
})
