import {type Query, type QueryClient, useQueryClient} from '@tanstack/react-query'
import {noop, sleep} from '@vandro/utils'
import {useEffect, useMemo, useRef} from 'react'
import {isCurrentChatQuery, queryKeys} from '../cache/queryKeys'
import {useChatClient} from '../client/ChatClientProvider'
import type {ChatClient} from '../client/chatClient'
import type {ChatProps} from '../records/records'
import {subscriptionsStarted, useSocketOpening} from './socketHooks'

/** A subscription that isn't answered must not keep back for longer what was missed. */
const LATE_AFTER_MS = 3000

function createRefresher(queryClient: QueryClient, client: ChatClient, chat: ChatProps) {
  const queries = () =>
    queryClient.getQueryCache().findAll({predicate: ({queryKey}) => isCurrentChatQuery(queryKey, chat)})
  const fetchAgain = (query: Query) =>
    void queryClient.refetchQueries({predicate: other => other === query}, {cancelRefetch: false})

  /** A fetch that is under way ends by declaring its entry up to date, though its answer may be older than now. */
  async function invalidateQuery(query: Query) {
    query.invalidate()
    if (query.state.fetchStatus !== 'fetching') return
    await query.promise?.catch(noop)
    query.invalidate()
    if (query.isActive() && client.isOpened()) fetchAgain(query)
  }

  return {
    /** Fetches the chat's queries that are out of date, or all of them. */
    refetch(force = false) {
      for (const query of queries()) if (force || query.state.isInvalidated) fetchAgain(query)
    },
    invalidate() {
      for (const query of queries()) void invalidateQuery(query)
    },
    /** The first page doesn't wait for the subscriptions. When it has come before them, a message may lie between. */
    async closeFirstGap() {
      const queryKey = queryKeys.messages(chat)
      const answers = () => queryClient.getQueryState(queryKey)?.dataUpdateCount ?? 0
      const before = answers()
      await subscriptionsStarted(chat)
      if (answers() > before) await queryClient.invalidateQueries({queryKey})
    },
  }
}

/** Loads what the open chat has missed while its socket was down, or while it was not on screen. */
export function useWidgetQueriesRefetch({relType, relValue, chatId}: ChatProps) {
  const queryClient = useQueryClient()
  const client = useChatClient()
  const opening = useSocketOpening(client)
  const openingAtMount = useRef(opening)
  const refresher = useMemo(
    () => createRefresher(queryClient, client, {relType, relValue, chatId}),
    [queryClient, client, relType, relValue, chatId],
  )

  useEffect(() => {
    let isCurrent = true
    function renew() {
      if (!isCurrent) return
      refresher.invalidate()
      refresher.refetch()
    }
    /** Only an answer that is made after the subscriptions have begun leaves no gap before their first event. */
    async function catchUp() {
      const started = subscriptionsStarted({relType, relValue})
      const isLate = await Promise.race([started.then(() => false), sleep(LATE_AFTER_MS).then(() => true)])
      renew()
      if (isLate) await started.then(renew)
    }

    if (opening && opening === openingAtMount.current) {
      refresher.refetch()
      void refresher.closeFirstGap()
    } else if (opening) {
      void catchUp()
    }
    return () => {
      isCurrent = false
      refresher.invalidate()
    }
  }, [opening, refresher, relType, relValue])

  return refresher
}
