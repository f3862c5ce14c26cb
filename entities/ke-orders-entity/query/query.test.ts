/*
 * Checks the path of a search query from an edited text to analytics: merging the edit into the
 * query's items, telling its source, grouping the suggestion rows and numbering the hints. The
 * tests share the entities and the `row` helper below and change none of them. Expected values are
 * spelled out, so a change of order, spaces or separators fails here.
 */
import type {FulltextSuggest} from './FulltextSuggest'
import {groupSuggests} from './groupSuggests'
import {getFulltextSuggestEntityIndex, getFulltextSuggestItemIndex} from './hintIndex'
import {mapFulltextSuggestItemsToAnalyticsArrays} from './hintsForAnalytics'
import {mergeSearchTextWithEntities} from './mergeSearchTextWithEntities'
import {searchQueryToAnalyticsQueryEntities} from './queryForAnalytics'
import {searchQueryItemsToQuerySource, suggestKeToQuerySource} from './querySource'
import {EMPTY_SEARCH_QUERY, type SearchQueryItem, textItem as text} from './SearchQueryItem'

const PLUMBER = {id: '7', title: 'Сантехник', type: 'PSERVICE'}
const TILER = {id: '9', title: 'Плиточник', type: 'PSERVICE_HISTORY'}
const MOSCOW = {id: 'msk', title: 'Москва', type: 'GEO'}

const row = (type: string, inputToReplace?: SearchQueryItem[]): FulltextSuggest => ({
  id: type,
  text: type.toLowerCase(),
  type,
  inputToReplace,
})

// Each case holds the items before the edit, the text after it and the items expected. In
// 'СантехникМосква', where the space was deleted, the first title falls back to text while the
// second stays an entity.
test.each<[SearchQueryItem[], string, SearchQueryItem[]]>([
  [[PLUMBER, text(' на дом')], 'Сантехник на дом!', [PLUMBER, text(' на дом!')]],
  [[PLUMBER, text(' на дом')], 'Сантехни на дом', [text('Сантехни на дом')]],
  [[PLUMBER], 'срочно Сантехник', [text('срочно '), PLUMBER]],
  [[PLUMBER], 'Сантехники', [text('Сантехники')]],
  [[PLUMBER], 'Сантехник ', [PLUMBER, text(' ')]],
  [[PLUMBER, text(' ')], 'Сантехник', [PLUMBER]],
  [[PLUMBER, text(' ')], 'Сантехник в', [PLUMBER, text(' в')]],
  [[PLUMBER, text(' '), MOSCOW], 'СантехникМосква', [text('Сантехник'), MOSCOW]],
  [[text('плитка')], '', []],
])('edit %#: an entity stays only while its title stands whole', (items, edited, expected) => {
  expect(mergeSearchTextWithEntities(items, edited)).toEqual(expected)
})

test.each<[SearchQueryItem[] | undefined, string]>([
  [undefined, ''],
  [EMPTY_SEARCH_QUERY, ''],
  [[text(' ')], 'entities_history'],
  [[TILER, text(' ')], 'entities_history'],
  [[PLUMBER, text(' ')], 'entities'],
  [[PLUMBER, text(' в')], 'input_with_entities'],
  [[text('плитка')], 'input'],
])('the query %j has the source "%s"', (items, source) => {
  expect(searchQueryItemsToQuerySource(items)).toBe(source)
})

test('a tapped row gives its kind as the source, and history tells whether it holds entities', () => {
  const rows = [
    row('HISTORY', [PLUMBER]),
    row('HISTORY', [text('а')]),
    row('POPULAR', [PLUMBER]),
    row('OBJECT'),
  ]
  // Only history tells its entities apart: a popular row that holds one stays 'popular'. 'OBJECT'
  // has no source of its own and falls back to 'input'.
  expect(rows.map(suggestKeToQuerySource)).toEqual(['history_with_entities', 'history', 'popular', 'input'])
})

test('rows are grouped by kind under an empty field, and stand together under any text', () => {
  const rows = [row('SUGGEST'), null, row('OBJECT'), row('HISTORY'), row('POPULAR')]
  const groups = (query: SearchQueryItem[]) =>
    groupSuggests(rows, query).map(({groupTitle, elements}) => [groupTitle, ...elements.map(({id}) => id)])

  // Here 'SUGGEST' joins the popular group, while 'OBJECT' and the null row are left out.
  expect(groups(EMPTY_SEARCH_QUERY)).toEqual([
    ['История запросов', 'HISTORY'],
    ['Популярные запросы', 'SUGGEST', 'POPULAR'],
  ])
  expect(groups([text(' ')])).toEqual([
    ['Поиск по ключевым словам', 'SUGGEST', 'OBJECT', 'HISTORY', 'POPULAR'],
  ])
  expect(groupSuggests([null], [text('а')])).toEqual([])
})

test('analytics get the ids of a query by kind', () => {
  expect(searchQueryToAnalyticsQueryEntities([PLUMBER, text(' '), TILER, text(' срочно')])).toEqual({
    pservice: '7;9',
    text: ' срочно',
  })
})

test('analytics list and number the entity hints first, then the rows', () => {
  const suggests = [row('HISTORY', [PLUMBER, text(' '), MOSCOW]), row('OBJECT')]

  // The kinds read 'geo;pservice' although the ids keep the order of the query. A row without
  // `inputToReplace` is described by its text and lists no kinds.
  expect(mapFulltextSuggestItemsToAnalyticsArrays({entities: [TILER], suggests})).toEqual({
    boardSearchHints: ['Плиточник', 'history', 'object'],
    boardSearchHintsTypes: ['entities_history', 'history_with_entities', 'unknown'],
    boardSearchHintsEntities: ['{"pservice":"9"}', '{"pservice":"7","geo":"msk"}', '{"text":"object"}'],
    boardSearchHintsEntitiesTypes: ['pservice', 'geo;pservice', ''],
  })
  expect(getFulltextSuggestEntityIndex(TILER, [MOSCOW, TILER])).toBe(2)
  const rows = [row('OBJECT'), row('POPULAR'), undefined]
  // The last argument shifts the place: the second of two rows gives 3 + 2 = 5, a row that is not
  // listed gives 3, and no row gives undefined. These rows are fresh objects, so the match can't
  // be by reference.
  expect(rows.map(one => getFulltextSuggestItemIndex(one, suggests, 3))).toEqual([5, 3, undefined])
})
