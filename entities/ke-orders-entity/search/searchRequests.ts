/*
 * Sends the requests of the search sheet through the generated hooks' `fetcher`, which needs no
 * React component around it. The two reads return promises and leave a failure to the caller,
 * while the two history writes return nothing and log their own failures.
 */
import {chooseErrorLogLevel, LogTags} from '@vandro/ke-logger'
import {SUGGEST_TAGS} from '../logTags'
import {
  convertSearchQueryItemsToQuery,
  convertSearchQueryItemsToSuggestEntity,
  type SearchQueryItem,
} from '../query/SearchQueryItem'
import {useKeSearchBoardItemsCountQuery} from '../service/boardItemsCount.generated'
import {
  useAddSearchHistoryKeMutation,
  useRemoveSearchHistoryKEMutation,
  useSuggestSearchQueryKEQuery,
} from './search.generated'

type Query = readonly SearchQueryItem[]

const variablesOf = (query: Query) => ({
  searchQuery: convertSearchQueryItemsToQuery(query),
  entities: convertSearchQueryItemsToSuggestEntity(query),
})

/** No failure of the search is shown: the sheet keeps what it has. */
export const logSearchFailure = (message: string) => (error: unknown) =>
  chooseErrorLogLevel({error, tags: SUGGEST_TAGS}, `${LogTags.Orders}. ${message}`)

/** How many orders the query would find under the saved filter. */
export async function requestCount(query: Query) {
  // This request calls the entities `searchEntities`, hence the new name.
  const {searchQuery, entities: searchEntities} = variablesOf(query)
  const variables = {filter: {}, useSavedFilter: true, searchEntities, searchQuery}
  // `fetcher(variables)` only returns a function, and the second pair of brackets sends the
  // request. A missing count becomes undefined, but 0 stays 0.
  return (
    (await useKeSearchBoardItemsCountQuery.fetcher(variables)()).keSearchBoardItemsCount?.count ?? undefined
  )
}

export const requestSuggests = async (query: Query) =>
  (await useSuggestSearchQueryKEQuery.fetcher(variablesOf(query))()).suggestSearchQueryKE ?? null

/**
 * Not awaited: the caller goes on at once and never learns whether the query was saved.
 */
export function addToSearchHistory(query: Query) {
  useAddSearchHistoryKeMutation
    .fetcher(variablesOf(query))()
    .catch(logSearchFailure('Ошибка при сохранении истории запроса полнотекста'))
}

export function removeFromSearchHistory(itemId: string) {
  useRemoveSearchHistoryKEMutation
    .fetcher({itemId})()
    .catch(logSearchFailure('Ошибка при удалении истории запроса полнотекста'))
}
