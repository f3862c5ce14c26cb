import {type Query, useQueryClient} from '@tanstack/react-query'
import {noop} from '@vandro/utils'
import {useEffect, useMemo, useRef} from 'react'
import {isCurrentChatQuery} from '../cache/queryKeys'
import {useChatClient} from '../client/ChatClientProvider'
import type {ChatProps} from '../records/records'
import {subscriptionsStarted, useSocketOpening} from './socketHooks'

/** Loads what the open chat has missed while its socket was down, or while it was not on screen. */
export function useWidgetQueriesRefetch({relType, relValue, chatId}: ChatProps) {
  const queryClient = useQueryClient()
  const opening = useSocketOpening(useChatClient())
  const openingAtMount = useRef(opening)

  const {catchUp, actions} = useMemo(() => {
    const isOfChat = ({queryKey}: Query) => isCurrentChatQuery(queryKey, {relType, relValue, chatId})
    const fetchAgain = (predicate: (query: Query) => boolean) =>
      queryClient.refetchQueries({predicate}, {cancelRefetch: false})

    const refetch = (force = false) =>
      void fetchAgain(query => isOfChat(query) && (force || query.state.isInvalidated))
    const invalidate = () => void queryClient.invalidateQueries({predicate: isOfChat, refetchType: 'none'})

    /** Only an answer that was made after the subscriptions began leaves no gap before their first event. */
    async function catchUp(isStillWanted: () => boolean) {
      await subscriptionsStarted()
      const queries = queryClient.getQueryCache().findAll({predicate: isOfChat})
      const refresh = async (query: Query) => {
        if (query.state.fetchStatus === 'fetching') await query.promise?.catch(noop)
        if (isStillWanted()) await fetchAgain(other => other === query)
        // Its end has marked it as up to date, which it no longer is.
        if (!isStillWanted()) query.invalidate()
      }
      await Promise.all(queries.map(refresh))
    }

    return {catchUp, actions: {refetch, invalidate}}
  }, [queryClient, relType, relValue, chatId])

  useEffect(() => {
    let isCurrent = true
    if (opening === openingAtMount.current) {
      if (opening) actions.refetch()
    } else if (opening) void catchUp(() => isCurrent)
    return () => {
      isCurrent = false
      actions.invalidate()
    }
  }, [opening, actions, catchUp])

  return actions
}
