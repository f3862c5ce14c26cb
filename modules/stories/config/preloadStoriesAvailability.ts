import {queryCache} from '@vandro/ke-common/loading/queryCache'
import {useStoriesAvailableQuery} from './stories.generated'

/** Asked beside the first page, so that the row has its height when the orders appear and doesn't push them down. */
export const preloadStoriesAvailability = () =>
  queryCache.prefetchQuery({
    queryKey: useStoriesAvailableQuery.getKey({}),
    queryFn: useStoriesAvailableQuery.fetcher({}),
  })
