/*
 * Checks how suggestions are filtered, how bracketed text is cut into parts, and which field
 * becomes the key.
 */
import {getHighlightedPartsForAutoSuggest, getItemKey, getSuggestions} from './suggestions'

const places = [
  {text: 'Москва', highlight: 'Моск[ва]'},
  {text: 'Мосальск'},
  {text: 'Подмосковье'},
  {text: 'Тула'},
]

// The query's blanks and case don't count, and the highlight keeps the item's own letters. Without
// highlighting the ready-made one of «Москва» is dropped.
test.each([
  [{}, [undefined, undefined]],
  [{withHighlighting: true}, ['[Мос]ква', '[Мос]альск']],
  [{mode: 'CONTAINS', withHighlighting: true}, ['[Мос]ква', '[Мос]альск', 'Под[мос]ковье']],
] as const)('" МОС " with %j', (options, highlights) => {
  expect(getSuggestions(' МОС ', places, options).map(place => place.highlight)).toEqual(highlights)
})

test('blanks alone leave the list as it is', () => {
  expect(getSuggestions('  ', places, {withHighlighting: true})).toBe(places)
})

// Highlighted parts are compared in capitals, so one list shows both the cuts and the flags.
test.each([
  [undefined, undefined],
  ['', undefined],
  ['[Мос]ква', ['МОС', 'ква']],
  ['под[мос]ко[вье]', ['под', 'МОС', 'ко', 'ВЬЕ']],
  ['а]б[в', ['а', 'б', 'в']],
  ['а[]б', ['а', 'б']],
])('%s is cut into %j', (highlight, expected) => {
  const parts = getHighlightedPartsForAutoSuggest(highlight)
  expect(parts?.map(({highlighted, text}) => (highlighted ? text.toUpperCase() : text))).toEqual(expected)
})

// An empty or zero field is passed over, which sends `{id: 0}` on to the place.
test.each([
  [{key: 'a', id: 7}, 'a'],
  [{key: '', id: 7, _id: 'b'}, 7],
  [{_id: 'b', index: 2}, 'b'],
  [{id: 0}, '3'],
])('%j at the place 3 has the key %j', (identity, key) => {
  expect(getItemKey({text: '', ...identity}, 3)).toBe(key)
})
