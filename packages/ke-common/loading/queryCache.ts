import {QueryClient} from '@tanstack/react-query'

const FRESH_FOR_MS = 5000

/** The one cache of server answers. */
export const queryCache = new QueryClient({
  defaultOptions: {queries: {staleTime: FRESH_FOR_MS, retry: false}},
})
