import {hashKey, type QueryClient, type QueryKey, useQueryClient} from '@tanstack/react-query'
import {usePersistCallback} from '@vandro/hooks'
import {useEffect} from 'react'

/**
 * Changes an entry's data and nothing else. `setQueryData` would also declare the entry loaded and up to date, and a
 * message sent while the socket is down would so call off the refetch that brings the missed ones.
 */
export function changeEntry<Data>(
  queryClient: QueryClient,
  queryKey: QueryKey,
  change: (data: Data | undefined) => Data | undefined,
) {
  const queries = queryClient.getQueryCache()
  const before = queryClient.getQueryData<Data>(queryKey)
  const data = change(before)
  if (data === before) return
  const query = queries.build<Data, unknown, Data>(queryClient, queryClient.defaultQueryOptions({queryKey}))
  // What is written before the first answer is only a part of the whole.
  query.setState(before ? {data} : {data, isInvalidated: true})
}

const reportedFailures = new WeakSet<object>()

/** When a query has given up: `report` runs once however many read it, `onError` for each reader. */
export function useQueryFailure(
  queryKey: QueryKey,
  report: (error: unknown) => void,
  onError?: (error: unknown) => void,
) {
  const queries = useQueryClient().getQueryCache()
  const hash = hashKey(queryKey)
  const fail = usePersistCallback((failure: {error: unknown}) => {
    if (!reportedFailures.has(failure)) report(failure.error)
    reportedFailures.add(failure)
    onError?.(failure.error)
  })

  useEffect(
    () =>
      queries.subscribe(event => {
        if (event.type === 'updated' && event.action.type === 'error' && event.query.queryHash === hash)
          fail(event.action)
      }),
    [queries, hash, fail],
  )
}
