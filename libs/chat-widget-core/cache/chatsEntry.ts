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

const withReplaced = (chats: Chat[], chat: Chat) =>
  chats.map(other => (other._id === chat._id ? chat : other))

export const replaceChat = (queryClient: QueryClient, relation: ChatRelation, chat: Chat) =>
  changeChats(queryClient, relation, (chats = []) => withReplaced(chats, chat))

export const upsertChats = (queryClient: QueryClient, relation: ChatRelation, incoming: Chat[]) =>
  changeChats(queryClient, relation, (cached = []) =>
    incoming.reduce(
      (chats, chat) =>
        chats.some(({_id}) => _id === chat._id) ? withReplaced(chats, chat) : [...chats, chat],
      cached,
    ),
  )

export const resetChatIcebreakers = (queryClient: QueryClient, address: ChatProps) =>
  changeChats(queryClient, address, chats =>
    chats?.map(chat =>
      chat._id === address.chatId && chat.icebreakers?.length ? {...chat, icebreakers: []} : chat,
    ),
  )
