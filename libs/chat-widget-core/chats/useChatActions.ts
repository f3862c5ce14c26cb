/*
 * Lets a component read the actions that a chat offers and call one of them on the server. A call
 * goes through the logged request, its answer is parsed into chat records, and the mutation picks
 * out the chat that was acted on. That chat is handed to `replaceChat` before the caller hears of
 * success. The actions themselves are read from the cached list of chats through `useChatQuery`.
 */
import {useQueryClient} from '@tanstack/react-query'
import {loadUnderNews, replaceChat} from '../cache/chatsEntry'
import {queryKeys} from '../cache/queryKeys'
import {type ChatMutationOptions, useChatMutation} from '../cache/useChatMutation'
import {useChatClient} from '../client/ChatClientProvider'
import {dataOf} from '../client/chatClient'
import {logged} from '../events/requestLogging'
import {parseChat, parseEach} from '../records/parseChats'
import type {Chat, ChatProps} from '../records/records'
import {sentTimezoneOffset} from '../shared/dates'
import {ChatWidgetCallChatActionDocument} from './chats.text.generated'
import {type ChatsQueryOptions, useChatQuery} from './useChatsQuery'

type Call = {chatId: string; actionId?: string}
type CallOptions = ChatMutationOptions<Chat | undefined, Call>

/** The server answers with the chat as it is after the action. */
export function useCallChatActionMutation(address: ChatProps, options?: CallOptions) {
  const client = useChatClient()
  const queryClient = useQueryClient()
  const call = logged(
    'CALL_CHAT_ACTION',
    ChatWidgetCallChatActionDocument,
    async (variables: Call & {timeZoneOffset: string}) => {
      const {callChatAction} = await dataOf(client.fetchGql(ChatWidgetCallChatActionDocument, variables))
      if (!callChatAction?.chat) throw new Error('Failed to call chat action')
      return parseEach([callChatAction.chat], parseChat)
    },
  )

  return useChatMutation<Chat | undefined, Call>(queryKeys.mutation('callChatAction', address), {
    ...options,
    // The offset is worked out at each call, so a caller passes only the ids. `loadUnderNews`
    // works on a list, which is why the single chat travels in an array. If the parsed list has no
    // chat with the called id, the mutation succeeds with undefined.
    async mutationFn(variables) {
      const timeZoneOffset = sentTimezoneOffset()
      const chats = await loadUnderNews(address, () => call({...variables, timeZoneOffset}))
      return chats.find(({_id}) => _id === variables.chatId)
    },
    // This replaces the `onSuccess` spread in from the options, so it has to call that one itself.
    // Without a chat the caller's handler isn't run at all.
    onSuccess(chat, ...rest) {
      if (!chat) return undefined
      replaceChat(queryClient, address, chat)
      return options?.onSuccess?.(chat, ...rest)
    },
  })
}

/**
 * Kept outside the hook so that the function stays the same between renders: `useChatQuery`
 * rebuilds its selector whenever this one changes.
 */
const selectChatActions = (chat?: Chat) => chat?.msngrEnrich?.actions ?? []

export const useChatActions = (
  address: ChatProps,
  queryOptions?: ChatsQueryOptions,
  mutationOptions?: CallOptions,
) =>
  [
    useChatQuery(address, queryOptions, selectChatActions),
    useCallChatActionMutation(address, mutationOptions),
  ] as const
