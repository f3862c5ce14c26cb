/*
 * Gives two ways to submit a search, with a tapped suggestion row or with the query in the field,
 * and both end in the same `submit`. They differ in where the query, its source and the hint's
 * position come from.
 */
import {usePersistCallback} from '@vandro/hooks'
import {useMemo} from 'react'
import type {BoardType} from '../analytics/sources'
import type {FulltextSuggest, FulltextSuggestResponse} from '../query/FulltextSuggest'
import {getRowIndexInAnswer} from '../query/hintIndex'
import {
  type FulltextQuerySource,
  searchQueryItemsToQuerySource,
  suggestKeToQuerySource,
} from '../query/querySource'
import {removeSpacesFromInput, type SearchQueryItem} from '../query/SearchQueryItem'
import {searchEvents} from './searchEvents'
import {addToSearchHistory} from './searchRequests'

interface Options {
  onSubmit(query: SearchQueryItem[], source: FulltextQuerySource): void
  onClose(): void
  boardType?: BoardType
  suggestsResponse: FulltextSuggestResponse | null
  snippetsCount?: number
}

/** Makes the press handlers that hand a query over, save it to the history, report it and close the sheet. */
export function useSubmit({onSubmit, onClose, boardType, suggestsResponse, snippetsCount}: Options) {
  const submit = usePersistCallback(
    (query: SearchQueryItem[], source: FulltextQuerySource, row?: FulltextSuggest) => {
      // Taken before `onSubmit`, so that the event describes the session and filters from before
      // the new query.
      const events = searchEvents(boardType)
      onSubmit(query, source)
      // An emptied field holds one item too. The server keeps no blank searches.
      if (query.length > 0) addToSearchHistory(query)
      const hintIndex = row ? getRowIndexInAnswer(row, suggestsResponse) : 0
      events.submitted({query, source, hintIndex, count: snippetsCount})
      onClose()
    },
  )

  return useMemo(
    () => ({
      // The first call binds the row and returns the press handler. A row without `inputToReplace`
      // submits an empty query, which is not saved to the history.
      submitWithItem:
        ({item}: {item: FulltextSuggest}) =>
        () =>
          submit(item.inputToReplace ?? [], suggestKeToQuerySource(item), item),
      // Spaces are removed only to tell the source. A query of one space thus gets the empty
      // source, yet is handed over as it stands.
      submitWithQuery:
        ({searchQuery}: {searchQuery: SearchQueryItem[]}) =>
        () =>
          submit(searchQuery, searchQueryItemsToQuerySource(removeSpacesFromInput(searchQuery))),
    }),
    [submit],
  )
}
