import {useQuery} from '@tanstack/react-query'
import {useAtomValue} from 'jotai'
import isEqual from 'lodash/isEqual'
import map from 'lodash/map'
import pick from 'lodash/pick'
import {changeMessage} from '../cache/messagesEntry'
import {DEFAULT_QUERY_OPTIONS, queryKeys} from '../cache/queryKeys'
import {useChatMutation} from '../cache/useChatMutation'
import {useMessagesCache} from '../cache/useMessagesCache'
import {useChatClient} from '../client/ChatClientProvider'
import {type ChatClient, dataOf} from '../client/chatClient'
import {logged} from '../events/requestLogging'
import {hasImageContent} from '../records/messageKinds'
import {parseMessage} from '../records/parseMessages'
import type {ChatFiles, ChatMessage, ChatProps, MessageImage} from '../records/records'
import {includeSupportFieldsAtom} from '../scope/optionsAtoms'
import {
  ChatWidgetEditImageMessageDocument,
  ChatWidgetEditImageMessageUploadDocument,
  ChatWidgetEditMessageDocument,
  ChatWidgetMessageChangeDocument,
} from './messages.text.generated'
import type {
  ChatWidgetEditMessageMutation as Answer,
  ChatWidgetEditMessageMutationVariables as Sent,
} from './messages.types'

export interface EditMessageVariables extends Sent {
  /** Pictures to add. */
  files?: ChatFiles
  /** What to show until the answer: the kept pictures, then the new ones. */
  images?: MessageImage[]
}

export function getEditMessageDocument({savedImageIds}: Sent, files?: ChatFiles) {
  if (files) return ChatWidgetEditImageMessageUploadDocument
  return savedImageIds?.length ? ChatWidgetEditImageMessageDocument : ChatWidgetEditMessageDocument
}

export const getEditMessageCaller = (client: ChatClient) => (variables: Sent, files?: ChatFiles) => {
  const document = getEditMessageDocument(variables, files)
  return files ? client.uploadGql(document, variables, files) : client.fetchGql(document, variables)
}

export function useEditMessageMutation(chat: ChatProps) {
  const client = useChatClient()
  const cache = useMessagesCache(chat)
  const includeSupportFields = useAtomValue(includeSupportFieldsAtom)

  async function edit({files, images: _shown, ...variables}: EditMessageVariables) {
    const data = await dataOf(getEditMessageCaller(client)(variables, files))
    if (!data.editMessage?.published) throw new Error('Failed to edit message')
    return data
  }

  /** The answer may be lost after the socket has brought the edited message. Uploaded pictures can't be recognised. */
  function recoverAnswer({messageId, text = '', images}: EditMessageVariables, error: unknown): Answer {
    const message = cache.find(messageId)
    const isEdited =
      message &&
      message.$state !== 'edit' &&
      (hasImageContent(message)
        ? message.caption === text && isEqual(map(message.images, '_id'), map(images, '_id'))
        : message.text === text)
    if (!isEdited) throw error
    return {editMessage: {published: true}}
  }

  return useChatMutation<Answer, EditMessageVariables, ChatMessage | undefined>(
    queryKeys.mutation('edit', chat),
    {
      mutationFn: variables =>
        logged(
          'EDIT_MESSAGE',
          getEditMessageDocument(variables, variables.files),
          (sent: EditMessageVariables) => edit(sent).catch(error => recoverAnswer(sent, error)),
        )({includeSupportFields, ...variables}),
      onMutate({messageId, text = '', images}) {
        const before = cache.find(messageId)
        cache.patch(messageId, message => ({
          ...(hasImageContent(message)
            ? {caption: text, images: images ?? message.images}
            : {text, rawText: text}),
          $state: 'edit',
        }))
        return before
      },
      onSuccess({editMessage}, {messageId}) {
        const edited = parseMessage(editMessage?.message, messageId)
        if (edited) cache.update(entry => changeMessage(entry, messageId, () => edited))
      },
      onError(_error, {messageId}, before) {
        // Only what the edit touched goes back, and not at all when the socket has brought its result.
        const undone = before && {...pick(before, 'text', 'rawText', 'caption', 'images'), $state: undefined}
        cache.patch(messageId, ({$state}) => ($state === 'edit' ? undone : undefined))
      },
    },
  )
}

/** What the messages said before their edits. */
export function useMessageChangeQuery(messageIds: string[]) {
  const client = useChatClient()
  return useQuery({
    ...DEFAULT_QUERY_OPTIONS,
    staleTime: 0,
    enabled: messageIds.length > 0,
    queryKey: queryKeys.messageChange(messageIds),
    async queryFn() {
      const data = await dataOf(client.fetchGql(ChatWidgetMessageChangeDocument, {messageIds}))
      return data.getMessageChangesById ?? []
    },
  })
}
