import {useQueryClient} from '@tanstack/react-query'
import {replaceChat} from '../cache/chatsEntry'
import {queryKeys} from '../cache/queryKeys'
import {type ChatMutationOptions, useChatMutation} from '../cache/useChatMutation'
import {useChatClient} from '../client/ChatClientProvider'
import {dataOf} from '../client/chatClient'
import {logged} from '../events/requestLogging'
import {parseChat} from '../records/parseChats'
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
      return parseChat(callChatAction.chat)
    },
  )

  return useChatMutation<Chat | undefined, Call>(queryKeys.mutation('callChatAction', address), {
    ...options,
    mutationFn: variables => call({...variables, timeZoneOffset: sentTimezoneOffset()}),
    onSuccess(chat, ...rest) {
      if (!chat) return undefined
      replaceChat(queryClient, address, chat)
      return options?.onSuccess?.(chat, ...rest)
    },
  })
}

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
