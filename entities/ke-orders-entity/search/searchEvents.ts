import {getDefaultStore} from 'jotai'
import {OrdersFulltextAnalytics} from '../analytics/boardEvents'
import {BoardAnalyticsCurrentPage, BoardType} from '../analytics/sources'
import {readSessionAnalyticsData} from '../analytics/useSessionAnalyticsData'
import {boardOriginAtom} from '../board/screenAtoms'
import type {FulltextSuggestResponse} from '../query/FulltextSuggest'
import {mapFulltextSuggestItemsToAnalyticsArrays} from '../query/hintsForAnalytics'
import {searchQueryToAnalyticsQueryEntities} from '../query/queryForAnalytics'
import {type FulltextQuerySource, searchQueryItemsToQuerySource} from '../query/querySource'
import {convertSearchQueryItemsToQuery, type SearchQueryItem} from '../query/SearchQueryItem'
import {filtersForAnalyticsAtom} from '../session/sessionAtoms'

/** The sheet at the moment of an event. */
interface Search {
  query: readonly SearchQueryItem[]
  /** Of the orders that the footer names. */
  count?: number
  /** From 1; 0 when the query came from no hint. */
  hintIndex?: number
  /** Told from the query when left out. */
  source?: FulltextQuerySource
}

/**
 * The events of the search, about the board or the map as it stands at this call: a search that is submitted or reset
 * takes them before it changes the query.
 */
export function searchEvents(boardType: BoardType = BoardType.NEW) {
  const {get} = getDefaultStore()
  const session = readSessionAnalyticsData(boardType)
  const filters = get(filtersForAnalyticsAtom)
  const board = {...session, board_type: boardType}
  const page = {...board, from_page: get(boardOriginAtom) ?? undefined}
  const about = (search: Search) => ({...page, ...queryParams(search)})

  return {
    opened: (query: Search['query'], answer: FulltextSuggestResponse) =>
      OrdersFulltextAnalytics.FulltextSearchOpen({...about({query}), ...hintsParams(answer)}, filters),
    suggested: (search: Search, answer: FulltextSuggestResponse) =>
      OrdersFulltextAnalytics.FulltextSearchInput({...about(search), ...hintsParams(answer)}, filters),
    counted: (search: Search) =>
      OrdersFulltextAnalytics.FulltextSearchOrdersCounterShow(about(search), filters),
    submitted: (search: Search) => OrdersFulltextAnalytics.FulltextSearchSubmit(about(search), filters),
    cleared: (search: Search) => OrdersFulltextAnalytics.FulltextSearchInputClear(about(search), filters),
    historyRowRemoved: (hintIndex?: number) =>
      OrdersFulltextAnalytics.FulltextSearchHintDeleted(
        {...page, board_search_hint_index: hintIndex},
        filters,
      ),
    /** The sheet was closed by hand. */
    abandoned: (search: Search) =>
      OrdersFulltextAnalytics.FulltextSearchCancel(
        {...board, ...textParams(search), current_page: BoardAnalyticsCurrentPage.SEARCH},
        filters,
      ),
    /** The cross in the board's field. */
    reset: () =>
      OrdersFulltextAnalytics.FulltextSearchCancel(
        {...board, current_page: BoardAnalyticsCurrentPage.BOARD},
        filters,
      ),
  }
}

function textParams({query, count}: Search) {
  const text = convertSearchQueryItemsToQuery(query)
  return {board_search_query: text, board_search_used: text ? 1 : 0, board_search_order_counter_value: count}
}

const queryParams = (search: Search) => ({
  ...textParams(search),
  board_search_query_source: search.source ?? searchQueryItemsToQuerySource(search.query),
  board_search_query_entities: JSON.stringify(searchQueryToAnalyticsQueryEntities(search.query)),
  board_search_hint_index: search.hintIndex,
})

function hintsParams(answer: FulltextSuggestResponse) {
  const lists = mapFulltextSuggestItemsToAnalyticsArrays(answer)
  return {
    board_search_hints: lists.boardSearchHints,
    board_search_hints_types: lists.boardSearchHintsTypes,
    board_search_hints_entities: lists.boardSearchHintsEntities,
    board_search_hints_entities_types: lists.boardSearchHintsEntitiesTypes,
  }
}
