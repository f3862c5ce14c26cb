/*
 * Sends the user's own typing signals and keeps the list of others who are typing. Outgoing text
 * is throttled, starts a mutation with isWriting true, and is followed by one with false when no
 * newer text comes. Incoming socket events change a list in the query cache, with one timer for
 * each writer that removes an entry whose stop signal never arrives. Both directions use
 * STOP_TYPING_DELAY, so the two ends agree on when a signal lapses.
 */
import {useQuery, useQueryClient} from '@tanstack/react-query'
import type {IsWritingTextToChatInput} from '@vandro/network/schema.generated'
import {useAtomValue} from 'jotai'
import {useEffect, useState} from 'react'
import {DEFAULT_QUERY_OPTIONS, queryKeys} from '../cache/queryKeys'
import {useChatMutation} from '../cache/useChatMutation'
import {useChatClient} from '../client/ChatClientProvider'
import {dataOf} from '../client/chatClient'
import {logged} from '../events/requestLogging'
import type {ChatProps} from '../records/records'
import {isVirtualChatAtom} from '../scope/virtualChat'
import {useThrottledValue} from '../shared/timingHooks'
import {ChatWidgetNotifyIsTypingDocument} from './live.text.generated'
import {useRtpEvent} from './socketHooks'

/** How long a signal of typing lasts, in both directions. */
export const STOP_TYPING_DELAY = 3800
/**
 * Must stay below STOP_TYPING_DELAY: during steady typing the next signal goes out after 3000 ms,
 * 800 ms before the last one would lapse at 3800.
 */
const SIGNAL_EVERY_MS = 3000

export interface TypingEntry {
  containerId: string | number
  extUserId: string
  isWriting: boolean
}

export function useNotifyIsTypingMutation(chat: ChatProps) {
  const client = useChatClient()
  return useChatMutation(queryKeys.mutation('typing', chat), {
    mutationFn: logged(
      'NOTIFY_IS_TYPING',
      ChatWidgetNotifyIsTypingDocument,
      async (variables: IsWritingTextToChatInput) => {
        const data = await dataOf(client.fetchGql(ChatWidgetNotifyIsTypingDocument, variables))
        // An answer that isn't published counts as a failure. The throw makes logged report the
        // error event and the mutation fail.
        if (!data.isWritingTextToChat?.published)
          throw new Error('Failed to notify about writing text to chat')
        return data
      },
    ),
  })
}

/**
 * Tells the other side that the composer's text is changing. A restored draft and a message opened for editing count as
 * well. Whoever leaves has stopped, which is said in any case: it changes nothing where no signal lasts.
 */
export function useNotifyIsTyping(chat: ChatProps, text: string) {
  const {chatId} = chat
  const isVirtual = useAtomValue(isVirtualChatAtom)
  const {mutate: notify} = useNotifyIsTypingMutation(chat)
  const throttledText = useThrottledValue(text, SIGNAL_EVERY_MS, {leading: true, trailing: false})

  useEffect(() => {
    if (isVirtual || !throttledText) return
    notify({chatId, isWriting: true})
    // New throttled text runs the cleanup and cancels this timer, so the stop is sent only after
    // 3800 ms without a newer signal.
    const stop = setTimeout(() => notify({chatId, isWriting: false}), STOP_TYPING_DELAY)
    return () => clearTimeout(stop)
  }, [throttledText, chatId, isVirtual, notify])

  // Kept apart from the effect above because its cleanup must not depend on the text: there, each
  // change of the text would send a stop.
  useEffect(
    () => (isVirtual ? undefined : () => notify({chatId, isWriting: false})),
    [chatId, isVirtual, notify],
  )
}

/**
 * One shared list gives empty chats a stable reference. It must not be mutated, so updates build
 * new lists with filter or spread.
 */
const NOBODY: TypingEntry[] = []

/** Who is typing. The list lies in the query cache, where a header outside the chat finds it. */
export const useNotifyIsTypingQuery = (chatId: string) =>
  useQuery({
    ...DEFAULT_QUERY_OPTIONS,
    queryKey: queryKeys.typing(chatId),
    // The query is disabled, so its data comes from initialData and setQueryData; an explicit
    // fetch would empty the list.
    queryFn: () => NOBODY,
    initialData: NOBODY,
    enabled: false,
  }).data

export function useNotifyIsTypingRtpEvent(chatId: string) {
  const queryClient = useQueryClient()
  // State holds the map only to keep one instance for the component's life; changing it causes no
  // render.
  const [timers] = useState(() => new Map<string, ReturnType<typeof setTimeout>>())
  const change = (update: (list: TypingEntry[]) => TypingEntry[]) =>
    queryClient.setQueryData<TypingEntry[]>(queryKeys.typing(chatId), (list = NOBODY) => update(list))

  useRtpEvent('MSG_IS_WRITING_TO_CHAT', (entry: TypingEntry) => {
    if (entry.containerId.toString() !== chatId) return
    const isOther = ({extUserId}: TypingEntry) => extUserId !== entry.extUserId
    const stop = () => change(list => list.filter(isOther))

    // Clearing comes first in both cases. With signals at 0 and 3000 ms, the first timer would
    // otherwise remove the writer at 3800 instead of 6800.
    clearTimeout(timers.get(entry.extUserId))
    if (!entry.isWriting) return stop()
    timers.set(entry.extUserId, setTimeout(stop, STOP_TYPING_DELAY))
    // A writer who is already listed leaves the list untouched, so repeated signals add no
    // duplicates and only extend the timer.
    return change(list => (list.every(isOther) ? [...list, entry] : list))
  })

  useEffect(
    () => () => {
      // The cached list outlives the component, and without timers nothing would remove its
      // entries, so it is emptied as well. This also runs for the old chat when chatId changes.
      for (const timer of timers.values()) clearTimeout(timer)
      timers.clear()
      queryClient.setQueryData(queryKeys.typing(chatId), NOBODY)
    },
    [queryClient, timers, chatId],
  )
}
