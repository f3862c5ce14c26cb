/*
 * Edits a message's text and pictures, shows the new content through $edit until the request
 * settles, and merges the server's version into the cache. When a request fails, recoverAnswer
 * looks for the edit in the cache and then on the server, and passes the error on only if neither
 * has it. Saves go through savesOf under the same key that the deletion of a message uses.
 */
import {useQuery} from '@tanstack/react-query'
import {timeout} from '@vandro/ke-common/loading/timeout'
import {savesOf} from '@vandro/ke-common/saving/savesOf'
import {useAtomValue} from 'jotai'
import {changeMessage, isEdited, reconcile} from '../cache/messagesEntry'
import {DEFAULT_QUERY_OPTIONS, queryKeys} from '../cache/queryKeys'
import {useChatMutation} from '../cache/useChatMutation'
import {useMessagesCache} from '../cache/useMessagesCache'
import {useChatClient} from '../client/ChatClientProvider'
import {type ChatClient, dataOf} from '../client/chatClient'
import {logged} from '../events/requestLogging'
import {hasImageContent} from '../records/messageKinds'
import {parseMessage} from '../records/parseMessages'
import type {ChatFiles, ChatMessage, ChatProps, EditedContent, MessageImage} from '../records/records'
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
import {requestPage} from './requestPage'

/**
 * The limit for the lookup after a failed edit; running out of time counts as finding nothing.
 */
const LOOK_MS = 5000

export interface EditMessageVariables extends Sent {
  /** Pictures to add. */
  files?: ChatFiles
  /** What to show until the answer: the kept pictures, then the new ones. */
  images?: MessageImage[]
}

/**
 * Files decide first. Without them, a savedImageIds list with one id picks the image document,
 * while an empty or missing list picks the plain text one.
 */
export function getEditMessageDocument({savedImageIds}: Sent, files?: ChatFiles) {
  if (files) return ChatWidgetEditImageMessageUploadDocument
  return savedImageIds?.length ? ChatWidgetEditImageMessageDocument : ChatWidgetEditMessageDocument
}

/**
 * The document and the transport both depend on files, so the upload document goes out only
 * through uploadGql.
 */
export const getEditMessageCaller = (client: ChatClient) => (variables: Sent, files?: ChatFiles) => {
  const document = getEditMessageDocument(variables, files)
  return files ? client.uploadGql(document, variables, files) : client.fetchGql(document, variables)
}

/**
 * The caption form needs a cached message that has pictures; otherwise the edit is shown as plain
 * text. If no images are given, the message keeps its own.
 */
const contentOf = ({text = '', images}: EditMessageVariables, message?: ChatMessage): EditedContent =>
  message && hasImageContent(message)
    ? {caption: text, images: images ?? message.images}
    : {text, rawText: text}

export function useEditMessageMutation(chat: ChatProps) {
  const client = useChatClient()
  const cache = useMessagesCache(chat)
  const includeSupportFields = useAtomValue(includeSupportFieldsAtom)

  // The pictures for display are taken out here so that they aren't sent, and the files travel
  // beside the variables.
  async function edit({files, images: _shown, ...variables}: EditMessageVariables) {
    const data = await dataOf(getEditMessageCaller(client)(variables, files))
    if (!data.editMessage?.published) throw new Error('Failed to edit message')
    return data
  }

  /** The message as the server has it now; nothing without a connection. */
  async function look(messageId: string) {
    // To look at message 42, one message after 41 is requested.
    const {relType, relValue, chatId} = chat
    // A page begins after the message that it is asked for.
    const pageParam = {first: 1, messageId: String(Number(messageId) - 1)}
    const variables = {includeSupportFields, relType, relValue, chatId, pageParam}
    // A failed lookup becomes undefined, so that the caller throws the error of the edit and not
    // that of the lookup.
    const page = await timeout(LOOK_MS, requestPage(client, variables)).catch(() => undefined)
    // If the message is gone, the page may hold the one after it, hence the check of the id.
    return page?.messages.find(({_id}) => _id === messageId)
  }

  /**
   * Perhaps only the answer was lost. The socket may have brought the edited message, or may be down too. Uploaded
   * pictures can't be recognised.
   */
  async function recoverAnswer(variables: EditMessageVariables, error: unknown): Promise<Answer> {
    // The expected content is built for the very message it is compared with, so captions are
    // compared with captions and text with text.
    const isSaved = (message?: ChatMessage) => !!message && isEdited(message, contentOf(variables, message))
    const {messageId} = variables
    const atRequest = cache.find(messageId)
    if (!isSaved(atRequest)) {
      const message = await look(messageId)
      if (!message || !isSaved(message)) throw error
      cache.update(entry => changeMessage(entry, messageId, listed => reconcile(message, listed, atRequest)))
    }
    // There is no message in this answer, so save finds nothing to parse and leaves the cache as
    // it is.
    return {editMessage: {published: true}}
  }

  async function save(variables: EditMessageVariables) {
    const {messageId, files} = variables
    // Must be read before the request is awaited: reconcile gets it beside the message as listed
    // when the answer comes, and a later read would already contain changes made in between.
    const atRequest = cache.find(messageId)
    const request = logged(
      'EDIT_MESSAGE',
      getEditMessageDocument(variables, files),
      (sent: EditMessageVariables) => edit(sent).catch(error => recoverAnswer(sent, error)),
    )
    const answer = await request({includeSupportFields, ...variables})
    const edited = parseMessage(answer.editMessage?.message)
    if (edited)
      cache.update(entry => changeMessage(entry, messageId, listed => reconcile(edited, listed, atRequest)))
    return answer
  }

  return useChatMutation<Answer, EditMessageVariables, EditedContent>(queryKeys.mutation('edit', chat), {
    mutationFn: variables => savesOf(`message ${variables.messageId}`).add(() => save(variables)),
    onMutate(variables) {
      const $edit = contentOf(variables, cache.find(variables.messageId))
      cache.patch(variables.messageId, () => ({$edit}))
      // onSettled compares by reference, so this must be the same object that went into the cache.
      // If edit B follows edit A, A's end finds B's object there and leaves it, even if both have
      // the same text.
      return $edit
    },
    // A newer edit stays on the screen.
    onSettled: (_answer, _error, {messageId}, own) =>
      cache.patch(messageId, ({$edit}) => ($edit === own ? {$edit: undefined} : undefined)),
  })
}

/** What the messages said before their edits. No screen reaches it. */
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
