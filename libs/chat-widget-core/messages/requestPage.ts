/*
 * Fetches one page of a chat's messages, parses it and notes the first and last ids that it
 * covers. requestPage wraps fetchPage with events for the start and the success; a final failure
 * is reported separately, through reportLoadFailure.
 */
import {type ChatClient, dataOf} from '../client/chatClient'
import {CHAT_EVENTS} from '../events/chatEvents'
import {eventReporter} from '../events/eventReporter'
import {httpLogData, wrapFetchWithLog} from '../events/requestLogging'
import {parseMessengerChatMessages} from '../records/parseMessages'
import type {ChatProps, MessengerPage} from '../records/records'
import {ChatWidgetMessengerChatMessagesDocument} from './messages.text.generated'
import type {ChatWidgetMessengerChatMessagesQueryVariables as Variables} from './messages.types'

async function fetchPage(client: ChatClient, variables: Variables): Promise<MessengerPage> {
  const data = await dataOf(client.fetchGql(ChatWidgetMessengerChatMessagesDocument, variables))
  const page = parseMessengerChatMessages(data)
  if (!page) throw new Error('No messages data returned')

  // Counted before parsing: a message that the engine drops still moves the paging on.
  const ids = data.messengerChatMessages?.messages?.map(message => message?._id) ?? []
  // With an anchor, an empty answer marks the end. Without one, the page must hold the whole chat:
  // a messagesCount of 3 and 3 received ids. An unknown count is null and equals no length, so the
  // server's flags then stand.
  const anchor = variables.pageParam.messageId ?? undefined
  // In both cases nothing can be left to load, whatever the answer says.
  const isEnd = anchor ? ids.length === 0 : page.chat.messagesCount === ids.length
  // Entries without an id are skipped: null, 5, 6 gives 5 and 6. An empty page falls back to the
  // anchor.
  const loaded = {firstId: ids.find(Boolean) ?? anchor, lastId: ids.findLast(Boolean) ?? anchor}
  // Spreading false adds nothing, so hasPrev and hasNext are overridden only at the end.
  return {...page, loaded, ...(isEnd && {hasPrev: false, hasNext: false})}
}

export const requestPage = (client: ChatClient, variables: Variables) =>
  wrapFetchWithLog<Variables, MessengerPage>(ChatWidgetMessengerChatMessagesDocument, {
    start: {type: CHAT_EVENTS.MESSAGES_LOADING, composeEvent: () => ({msgData: {variables}})},
    success: {
      type: CHAT_EVENTS.MESSAGES_LOADING_SUCCESS,
      composeEvent: data => ({msgData: {variables, messagesIds: data.messages.map(({_id}) => _id)}, data}),
    },
  })(() => fetchPage(client, variables))(variables)

/** For a load that has used up its tries. */
export function reportLoadFailure(chat: ChatProps, error: unknown) {
  const variables = {...chat, pageParam: {}}
  const logData = httpLogData(ChatWidgetMessengerChatMessagesDocument, variables)
  eventReporter.error({...logData, type: CHAT_EVENTS.MESSAGES_LOADING_ERROR, msgData: {variables}}, error)
}
