import {usePersistCallback} from '@vandro/hooks'
import {useEffect} from 'react'
import {type ChatProps, useMessagesQuery} from '~/libs/chat-widget-core'
import {useOptions} from '../options/options'

/** Older pages come as the list reaches them. Newer ones come at once, one after another. */
export function usePaging(chatProps: ChatProps) {
  const {initialScroll, highlightMessageId} = useOptions().behaviour
  const query = useMessagesQuery(chatProps, {initialScroll, highlightMessageId})
  const {hasPreviousPage, hasNextPage, isFetchingNextPage, isFetchNextPageError} = query

  const fetchOlder = usePersistCallback(() => void query.fetchPreviousPage())
  const loadOlder = usePersistCallback(() => {
    if (hasPreviousPage && !query.isFetchingPreviousPage && !query.isFetchPreviousPageError) fetchOlder()
  })
  const loadNewer = usePersistCallback(() => {
    if (hasNextPage && !isFetchingNextPage) void query.fetchNextPage()
  })

  // After a failure the page waits for the list to reach its newest end, or for a refetch: else it would be asked for,
  // and its failure shown, without end.
  useEffect(() => {
    if (!isFetchNextPageError) loadNewer()
  })

  return {
    hasOlder: hasPreviousPage,
    hasNewer: hasNextPage,
    loadOlder,
    loadNewer,
    /** Only after a failure. The list itself would ask, and fail, without end. */
    retryOlder: query.isFetchPreviousPageError ? fetchOlder : undefined,
  }
}
