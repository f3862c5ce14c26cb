import {type QueryClient, useQueryClient} from '@tanstack/react-query'
import {createNews} from '@vandro/ke-common/loading/createNews'
import {useMemo} from 'react'
import type {ChatMessage, ChatProps, MessengerPage} from '../records/records'
import {changeEntry} from './entries'
import {
  changeMessage,
  createEmptyMessengerCache,
  findMessage,
  type MessengerCache,
  mapMessages,
} from './messagesEntry'
import {queryKeys} from './queryKeys'

type Change = (entry: MessengerCache) => MessengerCache

/** What the socket tells of messages, also of those that are still on their way here. */
const news = createNews<(message: ChatMessage) => ChatMessage>()

/** Loads a page, and gives it with what has happened to its messages since. */
export async function loadUnderNews(load: () => Promise<MessengerPage>): Promise<MessengerPage> {
  const {answer: page, since} = await news.during(load)
  return {
    ...page,
    messages: page.messages.map(message => since.reduce((now, change) => change(now), message)),
  }
}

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
    /** For what the socket tells. The fields that `change` gives are laid over each message. */
    hear(change: (message: ChatMessage) => Partial<ChatMessage> | undefined) {
      const changed = (message: ChatMessage) => {
        const fields = change(message)
        return fields ? {...message, ...fields} : message
      }
      news.add(changed)
      update(entry => mapMessages(entry, changed))
    },
  }
}

export function useMessagesCache({relType, relValue, chatId}: ChatProps) {
  const queryClient = useQueryClient()
  return useMemo(
    () => messagesCache(queryClient, {relType, relValue, chatId}),
    [queryClient, relType, relValue, chatId],
  )
}
