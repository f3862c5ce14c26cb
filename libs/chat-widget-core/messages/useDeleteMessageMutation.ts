/*
 * Deletes a message, marking it with $state 'delete' while the request runs and then either
 * setting isDeleted or taking the mark off. When the request fails, the cached message is checked
 * first: if it is already deleted, the failure is turned into a normal answer.
 */
import {savesOf} from '@vandro/ke-common/saving/savesOf'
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
    // A message that isn't in the cache proves nothing, so the error goes on in that case too.
    if (!cache.find(messageId)?.isDeleted) throw error
    return {deleteMessage: {published: true}}
  }

  // The catch sits inside the logged function, so a recovered deletion leaves it as a success.
  const request = logged('DELETE_MESSAGE', ChatWidgetDeleteMessageDocument, (deletion: Deletion) =>
    remove(deletion).catch(error => recoverAnswer(deletion, error)),
  )

  return useChatMutation<Answer, Deletion>(queryKeys.mutation('delete', chat), {
    mutationFn: deletion => savesOf(`message ${deletion.messageId}`).add(() => request(deletion)),
    onMutate: ({messageId}) => cache.patch(messageId, () => ({$state: 'delete'})),
    onSuccess: (_data, {messageId}) => cache.patch(messageId, () => ({isDeleted: true, $state: undefined})),
    // Only this hook's own mark is cleared; any other $state that has been set meanwhile stays.
    onError: (_error, {messageId}) =>
      cache.patch(messageId, ({$state}) => ($state === 'delete' ? {$state: undefined} : undefined)),
  })
}
