import {MILLISECONDS_IN_MINUTE} from '@vandro/utils'
import type {ChatProps, ChatRelation} from '../records/records'

export const CHAT_WIDGET_QUERY_KEY_PREFIX = 'chat-widget'

const base = ({relType, relValue}: ChatRelation) =>
  [CHAT_WIDGET_QUERY_KEY_PREFIX, {relType, relValue}] as const
const chat = (address: ChatProps) => [...base(address), address.chatId] as const
const mutations = (address: ChatProps) => [...chat(address), 'mutation'] as const

export const queryKeys = {
  base,
  chats: (address: ChatRelation) => [...base(address), 'chats'],
  chat,
  messages: (address: ChatProps) => [...chat(address), 'messages'],
  storage: (address: ChatProps) => [...chat(address), 'storage'],
  mutations,
  mutationMeta: (address: ChatProps) => [...mutations(address), '_meta'],
  mutation: (name: string, address: ChatProps) => [...mutations(address), name],
  messageChange: (messageIds: string[]) => [CHAT_WIDGET_QUERY_KEY_PREFIX, 'messageChange', messageIds],
  typing: (chatId: string) => [CHAT_WIDGET_QUERY_KEY_PREFIX, chatId, 'typing'],
  /** For what needs only the chat's id, and not the container that it is in. */
  mutation_next: (name: string, chatId: string) => [CHAT_WIDGET_QUERY_KEY_PREFIX, name, chatId],
}

/** True for the keys that begin with a container's address. */
export const isChatWidgetQuery = (key: unknown): key is readonly [string, ChatRelation, ...unknown[]] =>
  Array.isArray(key) &&
  key[0] === CHAT_WIDGET_QUERY_KEY_PREFIX &&
  typeof key[1] === 'object' &&
  key[1] !== null

export function isCurrentChatQuery(key: unknown, {relType, relValue, chatId}: ChatProps) {
  if (!isChatWidgetQuery(key)) return false
  const [, relation, part] = key
  return (
    relation.relType === relType && relation.relValue === relValue && (part === 'chats' || part === chatId)
  )
}

/** An entry goes out of date only when the engine says so: the socket keeps it current. */
export const DEFAULT_QUERY_OPTIONS = {
  staleTime: Number.POSITIVE_INFINITY,
  gcTime: 30 * MILLISECONDS_IN_MINUTE,
  retry: false,
  retryOnMount: false,
  refetchOnMount: true,
  refetchOnWindowFocus: true,
  refetchOnReconnect: false,
  networkMode: 'always',
} as const
