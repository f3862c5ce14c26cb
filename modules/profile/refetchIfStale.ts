import {queryCache} from '@vandro/ke-common/loading/queryCache'

/** Asks again for what a block on the page has asked, unless its answer is fresh. A failure stays in the query. */
export const refetchIfStale = (queryKey: readonly unknown[]) =>
  queryCache.refetchQueries({queryKey, stale: true}, {cancelRefetch: false})
