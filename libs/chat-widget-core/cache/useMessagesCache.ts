import {type QueryClient, useQueryClient} from '@tanstack/react-query'
import {useMemo} from 'react'
import type {ChatMessage, ChatProps} from '../records/records'
import {changeEntry} from './entries'
import {changeMessage, createEmptyMessengerCache, findMessage, type MessengerCache} from './messagesEntry'
import {queryKeys} from './queryKeys'

type Change = (entry: MessengerCache) => MessengerCache

/** The door to a chat's messages in the query cache. Nothing else writes that entry. */
export function messagesCache(queryClient: QueryClient, chat: ChatProps) {
  const key = queryKeys.messages(chat)
  const read = () => queryClient.getQueryData<MessengerCache>(key)
  const update = (change: Change) =>
    changeEntry<MessengerCache>(queryClient, key, entry => entry && change(entry))

  return {
    read,
    find: (messageId: string) => findMessage(read(), messageId),
    /** Does nothing for a chat of which nothing is cached. */
    update,
    updateOrCreate: (change: Change) =>
      changeEntry<MessengerCache>(queryClient, key, entry =>
        change(entry?.pages.length ? entry : createEmptyMessengerCache(chat.chatId)),
      ),
    /** Lays the fields that `change` gives over the message; nothing leaves it as it is. */
    patch: (messageId: string, change: (message: ChatMessage) => Partial<ChatMessage> | undefined) =>
      update(entry =>
        changeMessage(entry, messageId, message => {
          const fields = change(message)
          return fields ? {...message, ...fields} : message
        }),
      ),
  }
}

export function useMessagesCache({relType, relValue, chatId}: ChatProps) {
  const queryClient = useQueryClient()
  return useMemo(
    () => messagesCache(queryClient, {relType, relValue, chatId}),
    [queryClient, relType, relValue, chatId],
  )
}
