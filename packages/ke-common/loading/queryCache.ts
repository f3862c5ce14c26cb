import {QueryClient} from '@tanstack/react-query'

const FRESH_FOR_MS = 5000

/** The one cache of server answers. */
export const queryCache = new QueryClient({
  defaultOptions: {queries: {staleTime: FRESH_FOR_MS, retry: false}},
})

/** Options of a query that asks anew at every mount. While another reader holds its answer, wait for `isFetchedAfterMount`. */
export const NEVER_CACHED = {gcTime: 0, staleTime: 0, refetchOnMount: 'always'} as const
