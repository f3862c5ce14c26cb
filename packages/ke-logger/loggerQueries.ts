import type {QueryClient} from '@tanstack/react-query'

let cache: QueryClient | undefined

export function setLoggerQueryCache(queryClient: QueryClient | undefined) {
  cache = queryClient
}

/** The next record asks anew which city the phone is in. Does nothing before `initLogger`. */
export function invalidateLoggerQueries() {
  void cache?.invalidateQueries({queryKey: ['LogerBaseFetcher']})
}
