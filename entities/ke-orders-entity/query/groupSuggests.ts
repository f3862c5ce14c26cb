/*
 * Arranges the rows under the search field into titled groups: a single group while the field has
 * text, otherwise history followed by popular queries. Empty groups are left out.
 */
import {type FulltextSuggest, type FulltextSuggestList, FulltextSuggestType, rowsOf} from './FulltextSuggest'
import {convertSearchQueryItemsToQuery, type SearchQueryItem} from './SearchQueryItem'

export interface SuggestGroup {
  groupTitle: string
  elements: FulltextSuggest[]
}

export function groupSuggests(
  suggests: FulltextSuggestList | null | undefined,
  query: readonly SearchQueryItem[],
): SuggestGroup[] {
  const rows = rowsOf(suggests)
  // With an empty field, a row of another kind, such as OBJECT, falls into no group.
  const ofKinds = (...kinds: string[]) => rows.filter(({type}) => kinds.includes(type))
  const {HISTORY, POPULAR, SUGGEST} = FulltextSuggestType
  // The text is not trimmed, so a lone space already counts as a query.
  const groups = convertSearchQueryItemsToQuery(query)
    ? [{groupTitle: 'Поиск по ключевым словам', elements: rows}]
    : [
        {groupTitle: 'История запросов', elements: ofKinds(HISTORY)},
        {groupTitle: 'Популярные запросы', elements: ofKinds(POPULAR, SUGGEST)},
      ]
  return groups.filter(({elements}) => elements.length > 0)
}
