/*
 * Changes a container's cached chats in such a way that a load under way does not undo it. A
 * change is recorded as news under the hash of the list's query key, then applied to the cache
 * entry. A load replays over its answer, in order, the news that came for its own list meanwhile.
 */
import {hashKey, type QueryClient, replaceEqualDeep} from '@tanstack/react-query'
import {createNews} from '@vandro/ke-common/loading/createNews'
import type {Chat, ChatProps, ChatRelation} from '../records/records'
import {changeEntry} from './entries'
import {queryKeys} from './queryKeys'

export interface ChatsCache {
  chats: Chat[]
}

type ChangeChats = (chats?: Chat[]) => Chat[] | undefined

const news = createNews<{hash: string; change: ChangeChats}>()
const hashOf = (relation: ChatRelation) => hashKey(queryKeys.chats(relation))

/** The answer of a load, with what has happened to the container's chats since it left. */
export async function loadUnderNews(relation: ChatRelation, load: () => Promise<Chat[]>) {
  const {answer, since} = await news.during(load)
  return since
    .filter(({hash}) => hash === hashOf(relation))
    .reduce((chats, {change}) => change(chats) ?? chats, answer)
}

/** What comes again unchanged stays the same object: a new current user would redraw every message. */
function changeChats(queryClient: QueryClient, relation: ChatRelation, change: ChangeChats) {
  // Recorded even if the cache stays as it is: the answer under way may hold a chat that the cache
  // lacks.
  news.add({hash: hashOf(relation), change})
  changeEntry<ChatsCache>(queryClient, queryKeys.chats(relation), entry => {
    const chats = change(entry?.chats)
    // With nothing new, `replaceEqualDeep` gives back `entry` itself, and `changeEntry` then
    // writes nothing.
    return chats && replaceEqualDeep(entry, {...entry, chats})
  })
}

export const replaceChat = (queryClient: QueryClient, relation: ChatRelation, chat: Chat) =>
  changeChats(queryClient, relation, (chats = []) =>
    chats.map(other => (other._id === chat._id ? chat : other)),
  )

/**
 * A Map keeps the first place and the last value of an id: cached A, B with incoming B2, C gives
 * A, B2, C.
 */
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
