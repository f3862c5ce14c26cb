import {useQueryClient} from '@tanstack/react-query'
import {noop} from '@vandro/utils'
import {atom, useAtomValue, useSetAtom, useStore} from 'jotai'
import {useEffect} from 'react'
import {resetChatIcebreakers} from '../cache/chatsEntry'
import {changeEntry} from '../cache/entries'
import {
  appendMessages,
  findDelivered,
  markSend,
  removeStub,
  settleStub,
  timeOfSend,
} from '../cache/messagesEntry'
import {queryKeys} from '../cache/queryKeys'
import {useChatMutation} from '../cache/useChatMutation'
import {useMessagesCache} from '../cache/useMessagesCache'
import {useChatClient} from '../client/ChatClientProvider'
import {type ChatClient, dataOf} from '../client/chatClient'
import {logged} from '../events/requestLogging'
import {parseMessage} from '../records/parseMessages'
import type {
  ChatFiles,
  ChatMessage,
  ChatProps,
  ChatUser,
  EnrichedMessage,
  MessageImage,
  SendMark,
} from '../records/records'
import {createStubMessage} from '../records/stubs'
import {sendMessagePreHandlerAtom} from '../scope/handlers'
import {includeSupportFieldsAtom} from '../scope/optionsAtoms'
import {isVirtualChatAtom, onVirtualChatSendMessageAtom} from '../scope/virtualChat'
import {useChatPersister} from '../storage/chatPersister'
import {unsentPictures} from '../storage/unsentPictures'
import {unfailedSends, useWidgetFailedMessagesUpdate, type WidgetStorage} from '../storage/useWidgetStorage'
import {
  ChatWidgetSendMessageDocument,
  ChatWidgetSendMessageIFileDocument,
  ChatWidgetSendMessageOFileDocument,
} from './sending.text.generated'
import type {
  ChatWidgetSendMessageMutation as Answer,
  ChatWidgetSendMessageMutationVariables as Sent,
} from './sending.types'

export interface SendMessageVariables extends Sent {
  author: ChatUser
  files?: ChatFiles
  /** How the stub shows those files. */
  images?: MessageImage[]
  /** Of a failed message that is sent again. */
  $key?: string
  /** Of its first try, which may have arrived too. */
  $sentAfter?: SendMark
}

/** Variables that a host adds to every send. All chats share them. No screen reaches their hook. */
const sendMutationMetaAtom = atom<Record<string, unknown>>({})

export const useSendMessageMutationMeta = () => useAtomValue(sendMutationMetaAtom)

export function useSendMutationAdditionalVariables(trigger: unknown, variables: Record<string, unknown>) {
  const setVariables = useSetAtom(sendMutationMetaAtom)
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new trigger writes the same variables again.
  useEffect(() => setVariables(variables), [setVariables, trigger, variables])
}

export function getSendMessageDocument(relType: ChatProps['relType'], files?: ChatFiles) {
  if (!files) return ChatWidgetSendMessageDocument
  return relType === 'ORDER' ? ChatWidgetSendMessageOFileDocument : ChatWidgetSendMessageIFileDocument
}

export const getSendMessageCaller =
  (client: ChatClient, relType: ChatProps['relType']) => (variables: Sent, files?: ChatFiles) => {
    const document = getSendMessageDocument(relType, files)
    return files ? client.uploadGql(document, variables, files) : client.fetchGql(document, variables)
  }

let lastKeyTime = 0

function nextKey() {
  lastKeyTime = Math.max(Date.now(), lastKeyTime + 1)
  return `${lastKeyTime}-sent`
}

const keys = new WeakMap<SendMessageVariables, string>()

/** One key for all steps of a send. */
function keyOf(variables: SendMessageVariables) {
  const key = variables.$key ?? keys.get(variables) ?? nextKey()
  keys.set(variables, key)
  return key
}

/** The answer says that the message was not taken. Any other error leaves that open, even one of the server. */
class RefusedError extends Error {}

/** Shows a message at once as a stub. The server's copy takes its place, or it comes back as a failed message. */
export function useSendMessageMutation(chat: ChatProps, replyTo?: EnrichedMessage | null) {
  const client = useChatClient()
  const scope = useStore()
  const queryClient = useQueryClient()
  const cache = useMessagesCache(chat)
  const extraVariables = useSendMessageMutationMeta()
  const {failedMessages: store} = useChatPersister()
  const {mutate: updateFailed} = useWidgetFailedMessagesUpdate(chat)

  async function send({
    $key: _key,
    files,
    author: _author,
    images: _images,
    ...variables
  }: SendMessageVariables) {
    await scope.get(sendMessagePreHandlerAtom)?.(variables)
    const data = await dataOf(getSendMessageCaller(client, chat.relType)(variables, files))
    if (!data.sendMessage?.published) throw new RefusedError('Failed to send message')
    return data
  }

  /** The answer may be lost after the socket has brought the message itself. */
  function recoverAnswer($key: string, error: unknown): Answer {
    const delivered = error instanceof RefusedError ? undefined : findDelivered(cache.read(), $key)
    if (!delivered) throw error
    return {sendMessage: {published: true, message: {...delivered, oFiles: delivered.images}}}
  }

  /** The list would lag behind until the storage has been written and read again. */
  function showAsFailed(key: string, failed: ChatMessage[]) {
    changeEntry<WidgetStorage>(queryClient, queryKeys.storage(chat), storage =>
      storage?.failedMessages
        ? {
            ...storage,
            failedMessages: [...storage.failedMessages.filter(({$key}) => $key !== key), ...failed],
          }
        : storage,
    )
  }

  function keepAsFailed(failed: ChatMessage, {chatId, files, images = []}: SendMessageVariables) {
    unfailedSends.delete(failed.$key)
    if (files) unsentPictures.set(failed.$key, {files, images})
    showAsFailed(failed.$key, [failed])
    updateFailed(() => store?.add(chatId, failed))
  }

  /** What can't be removed now is recognised by its copy in the app's next run. */
  function forget(key: string, sent?: ChatMessage) {
    unsentPictures.delete(key)
    store?.remove(chat.chatId, key, sent).catch(noop)
  }

  type Context = {optimisticMessage: ChatMessage}
  return useChatMutation<Answer | undefined, SendMessageVariables, Context>(
    queryKeys.mutation('send', chat),
    {
      mutationFn(given) {
        if (scope.get(isVirtualChatAtom))
          return scope.get(onVirtualChatSendMessageAtom)(given.text, given.files)
        const variables = {
          includeSupportFields: scope.get(includeSupportFieldsAtom),
          ...extraVariables,
          ...given,
        }
        return logged(
          'SEND_MESSAGE',
          getSendMessageDocument(chat.relType, given.files),
          (sent: SendMessageVariables) => send(sent).catch(error => recoverAnswer(keyOf(given), error)),
        )(variables)
      },

      onMutate(variables) {
        const entry = cache.read()
        const {text, author, images, replyToId, $sentAfter = markSend(entry)} = variables
        const $key = keyOf(variables)
        const dateCreated = timeOfSend(entry)
        const optimisticMessage = {
          ...createStubMessage({$key, $state: 'send', text, author, replyTo, dateCreated}, images),
          // A resend has no quoted message, and must stay a reply if it fails again.
          replyToId: replyTo?._id ?? replyToId,
          $sentAfter,
        }
        cache.updateOrCreate(entry => appendMessages(entry, [optimisticMessage]))
        resetChatIcebreakers(queryClient, chat)
        unfailedSends.add($key)
        if (variables.$key) showAsFailed($key, [])
        store?.add(chat.chatId, {...optimisticMessage, $state: 'error'}).catch(noop)
        return {optimisticMessage}
      },

      onSuccess(answer, _variables, {optimisticMessage: {$key}}) {
        const {published, message} = answer?.sendMessage ?? {}
        const sent = published ? parseMessage(message, $key) : undefined
        forget($key, sent)
        if (sent) cache.update(entry => settleStub(entry, $key, sent))
        // A message that was sent but can't be read stays as its stub.
        else if (!published) cache.update(entry => removeStub(entry, $key))
      },

      onError(error, variables, context) {
        if (!context) return
        const {$key} = context.optimisticMessage
        const delivered = findDelivered(cache.read(), $key)
        if (delivered) return forget($key, delivered)

        const stub = cache.find($key) ?? context.optimisticMessage
        const mayHaveArrived = variables.$sentAfter || !(error instanceof RefusedError)
        keepAsFailed(
          {...stub, $state: 'error', $sentAfter: mayHaveArrived ? stub.$sentAfter : undefined},
          variables,
        )
        cache.update(entry => removeStub(entry, $key))
      },
    },
  )
}
