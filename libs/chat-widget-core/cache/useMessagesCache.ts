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

/** Gives the fields to lay over a message, or nothing to leave it as it is. */
type ChangeFields = (message: ChatMessage) => Partial<ChatMessage> | undefined

const withFields = (change: ChangeFields) => (message: ChatMessage) => {
  const fields = change(message)
  return fields ? {...message, ...fields} : message
}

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
    patch: (messageId: string, change: ChangeFields) =>
      update(entry => changeMessage(entry, messageId, withFields(change))),
    /** For what the socket tells: changes every message, also those that are still on their way here. */
    hear(change: ChangeFields) {
      news.add(withFields(change))
      update(entry => mapMessages(entry, withFields(change)))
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
