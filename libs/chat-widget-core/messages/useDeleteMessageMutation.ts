import {queryKeys} from '../cache/queryKeys'
import {useChatMutation} from '../cache/useChatMutation'
import {useMessagesCache} from '../cache/useMessagesCache'
import {useChatClient} from '../client/ChatClientProvider'
import {dataOf} from '../client/chatClient'
import {logged} from '../events/requestLogging'
import type {ChatProps} from '../records/records'
import {ChatWidgetDeleteMessageDocument} from './messages.text.generated'

export function useDeleteMessageMutation(chat: ChatProps) {
  const client = useChatClient()
  const cache = useMessagesCache(chat)

  const remove = logged(
    'DELETE_MESSAGE',
    ChatWidgetDeleteMessageDocument,
    async (variables: {messageId: string}) => {
      const data = await dataOf(client.fetchGql(ChatWidgetDeleteMessageDocument, variables))
      if (!data.deleteMessage?.published) throw new Error('Failed to delete message')
      return data
    },
  )

  return useChatMutation(queryKeys.mutation('delete', chat), {
    mutationFn: remove,
    onMutate: ({messageId}) => cache.patch(messageId, () => ({isDeleted: true, $state: 'delete'})),
    onSuccess: (_data, {messageId}) => cache.patch(messageId, () => ({isDeleted: true, $state: undefined})),
    // When only the answer was lost, the socket has settled the message already.
    onError: (_error, {messageId}) =>
      cache.patch(messageId, ({$state}) =>
        $state === 'delete' ? {isDeleted: false, $state: undefined} : undefined,
      ),
  })
}
