import {queryKeys} from '../cache/queryKeys'
import {useChatMutation} from '../cache/useChatMutation'
import {useMessagesCache} from '../cache/useMessagesCache'
import {useChatClient} from '../client/ChatClientProvider'
import {dataOf} from '../client/chatClient'
import {logged} from '../events/requestLogging'
import type {ChatProps} from '../records/records'
import {ChatWidgetDeleteMessageDocument} from './messages.text.generated'
import type {
  ChatWidgetDeleteMessageMutation as Answer,
  ChatWidgetDeleteMessageMutationVariables as Deletion,
} from './messages.types'

export function useDeleteMessageMutation(chat: ChatProps) {
  const client = useChatClient()
  const cache = useMessagesCache(chat)

  async function remove(variables: Deletion): Promise<Answer> {
    const data = await dataOf(client.fetchGql(ChatWidgetDeleteMessageDocument, variables))
    if (!data.deleteMessage?.published) throw new Error('Failed to delete message')
    return data
  }

  /** The answer may be lost after the socket has told of the deletion. */
  function recoverAnswer({messageId}: Deletion, error: unknown): Answer {
    const message = cache.find(messageId)
    if (!message?.isDeleted || message.$state === 'delete') throw error
    return {deleteMessage: {published: true}}
  }

  return useChatMutation<Answer, Deletion>(queryKeys.mutation('delete', chat), {
    mutationFn: logged('DELETE_MESSAGE', ChatWidgetDeleteMessageDocument, deletion =>
      remove(deletion).catch(error => recoverAnswer(deletion, error)),
    ),
    onMutate: ({messageId}) => cache.patch(messageId, () => ({isDeleted: true, $state: 'delete'})),
    onSuccess: (_data, {messageId}) => cache.patch(messageId, () => ({isDeleted: true, $state: undefined})),
    onError: (_error, {messageId}) =>
      cache.patch(messageId, ({$state}) =>
        $state === 'delete' ? {isDeleted: false, $state: undefined} : undefined,
      ),
  })
}
