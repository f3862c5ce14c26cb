/*
 * Pins down the edge cases of the helpers that compare, guard, sort, merge and memoize. Identity
 * matters as well as content: `toBe` on an object or a list shows where the very same one is
 * handed back.
 */
import {compareArray, shallowEqualObjects, shallowMemoizeLast} from './equality'
import {isOfType} from './guards'
import {createAlphabeticalSortFunction, mergeArrays, subtractArrayFromAnother} from './lists'

/**
 * Shared by both sides of the first row, so it matches by reference; the second row sets another
 * empty object against it.
 */
const nested = {}

// In the third row both objects have one key, and reading `a` gives undefined on either side, so
// the values alone don't tell them apart.
test.each([
  [{a: 1, nested}, {nested, a: 1}, true],
  [{nested}, {nested: {}}, false],
  [{a: undefined}, {b: 1}, false],
  [{a: 1}, {a: 1, b: 2}, false],
  [{}, null, false],
])('%j equals %j: %s', (a, b, expected) => {
  expect(shallowEqualObjects(a, b)).toBe(expected)
})

// With null as the third argument [1, 2] and [2, 1] count as equal, though without it they don't.
test.each<[Parameters<typeof compareArray<number>>, boolean]>([
  [[undefined, undefined], true],
  [[undefined, []], false],
  [
    [
      [1, 2],
      [1, 2],
    ],
    true,
  ],
  [
    [
      [1, 2],
      [2, 1],
    ],
    false,
  ],
  [[[1], [1, 2]], false],
  [[[1, 2], [2, 1], null], true],
])('the lists %j are equal: %s', (args, expected) => {
  expect(compareArray(...args)).toBe(expected)
})

test('lists are subtracted and merged in their order', () => {
  const list = [3, 1, 2, 2, 3]
  expect(subtractArrayFromAnother(list, [2])).toEqual([3, 1, 3])
  expect(subtractArrayFromAnother(list, undefined)).toBe(list)
  // Repeats within the first list go too, and each number keeps its first place.
  expect(mergeArrays(list, [4, 1])).toEqual([3, 1, 2, 4])
  expect(mergeArrays(list, undefined)).toBeUndefined()
})

test('a type guard takes only objects that hold the value', () => {
  const values = [{type: 'ORDER'}, {type: 'AD'}, {}, null, 'ORDER']
  expect(values.filter(isOfType('type')('ORDER')())).toEqual([{type: 'ORDER'}])
})

test('sorting ignores the case', () => {
  const byText = createAlphabeticalSortFunction((text: string) => text)
  // "ё" stands after "я", as in the order of character codes and unlike the Russian alphabet.
  expect(['ёж', 'Як', 'аист', 'Zoo'].sort(byText)).toEqual(['Zoo', 'аист', 'Як', 'ёж'])
})

test('only the last result is remembered', () => {
  const wrap = shallowMemoizeLast((value: number) => ({value}))
  const first = wrap(1)
  expect(wrap(1)).toBe(first)
  expect(wrap(2)).toEqual({value: 2})
  expect(wrap(1)).not.toBe(first)
})
