import {type InvalidateQueryFilters, QueryClient, type QueryFilters} from '@tanstack/react-query'
import {isGqlError} from '@vandro/network/gql/gqlErrors'
import {ApiV2Error, ErrorWithLogLevel} from '@vandro/network/mobileApi/apiErrors'
import {isEndOfSession, tiedToSession} from '@vandro/network/session/watchSession'
import {NoAnswerError} from '~/platform/http/contract'

const FRESH_FOR_MS = 5000
const MOST_REPEATS = 3
/** Of a request that got no answer in time. Whoever has waited that long does so once more at most. */
const MOST_REPEATS_OF_LATE = 1

/** The server has answered, and would say the same again. */
const isRefusal = (error: Error) =>
  isGqlError(error) || error instanceof ApiV2Error || error instanceof ErrorWithLogLevel

/** A weak network loses an answer now and then. With a refused session each repeat would log out once more. */
const mayRepeat = (failures: number, error: Error) =>
  failures < (error instanceof NoAnswerError ? MOST_REPEATS_OF_LATE : MOST_REPEATS) &&
  !isRefusal(error) &&
  !isEndOfSession(error)

/** The one cache of server answers. A lost one is asked for again after 1, 2 and 4 seconds while a screen waits for it. */
export const queryCache = new QueryClient({
  defaultOptions: {queries: {staleTime: FRESH_FOR_MS, retry: mayRepeat}},
})

let patientLoads = 0

/** Asks for a lost answer again, like the cache's queries, for a load that keeps its answer elsewhere. */
export const loadPatiently = <Answer>(load: () => Promise<Answer>) =>
  tiedToSession(() =>
    queryCache.fetchQuery({queryKey: ['patient load', ++patientLoads], queryFn: load, gcTime: 0}),
  )()

/** After a save, for its `reload`: rejects when a screen that shows the answer has got no new one. */
export const reloadShown = ({queryKey, predicate}: Pick<QueryFilters, 'queryKey' | 'predicate'>) =>
  queryCache.invalidateQueries({queryKey, predicate}, {throwOnError: true})

/** For what has just changed. By itself the library shares a first load that is under way, and its answer from before. */
export function loadAnew(queries: InvalidateQueryFilters) {
  // Silently: whoever waits for the earlier load then waits for this one.
  void queryCache.cancelQueries(queries, {silent: true})
  return queryCache.invalidateQueries(queries)
}

/** Options of a query that asks anew at every mount. While another reader holds its answer, wait for `isFetchedAfterMount`. */
export const NEVER_CACHED = {gcTime: 0, staleTime: 0, refetchOnMount: 'always'} as const
