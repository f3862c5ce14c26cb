import {type QueryClient, replaceEqualDeep} from '@tanstack/react-query'
import type {Chat, ChatProps, ChatRelation} from '../records/records'
import {changeEntry} from './entries'
import {queryKeys} from './queryKeys'

export interface ChatsCache {
  chats: Chat[]
}

/** What comes again unchanged stays the same object: a new current user would redraw every message. */
function changeChats(
  queryClient: QueryClient,
  relation: ChatRelation,
  change: (chats?: Chat[]) => Chat[] | undefined,
) {
  changeEntry<ChatsCache>(queryClient, queryKeys.chats(relation), entry => {
    const chats = change(entry?.chats)
    return chats && replaceEqualDeep(entry, {...entry, chats})
  })
}

export const replaceChat = (queryClient: QueryClient, relation: ChatRelation, chat: Chat) =>
  changeChats(queryClient, relation, (chats = []) =>
    chats.map(other => (other._id === chat._id ? chat : other)),
  )

export const upsertChats = (queryClient: QueryClient, relation: ChatRelation, incoming: Chat[]) =>
  changeChats(queryClient, relation, (cached = []) => [
    ...new Map([...cached, ...incoming].map(chat => [chat._id, chat])).values(),
  ])

export const resetChatIcebreakers = (queryClient: QueryClient, address: ChatProps) =>
  changeChats(queryClient, address, chats =>
    chats?.map(chat =>
      chat._id === address.chatId && chat.icebreakers?.length ? {...chat, icebreakers: []} : chat,
    ),
  )
