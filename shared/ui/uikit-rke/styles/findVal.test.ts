import {findVal} from './findVal'

test.each([
  ['the first from the start', [{color: 'a'}, {color: 'b'}], false, 'a'],
  ['the last from the end', [{color: 'a'}, [false, {color: 'b'}], undefined], true, 'b'],
  ['past a nested one without a value', [{color: 'a'}, {color: null}], true, 'a'],
  ['an empty text as a value', [{color: 'a'}, {color: ''}], true, ''],
  ['a top-level one even without a value', {color: null, inner: {color: 'a'}}, false, null],
  ['nothing in nothing', undefined, false, null],
])('finds %s', (_, source, fromEnd, found) => {
  expect(findVal(source, 'color', fromEnd)).toBe(found)
})
