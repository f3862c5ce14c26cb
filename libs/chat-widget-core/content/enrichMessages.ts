import type {ChatMessage, ChatUser, EnrichedMessage, MessageDirection} from '../records/records'
import type {CoreBehaviour} from '../scope/options'
import {getMessageContent} from './messageContent'

export type EnrichOptions = Pick<
  CoreBehaviour,
  | '$typeMapping'
  | '$messageHtmlProcessor'
  | 'messageButtonsProcessor'
  | 'messageTextReplacer'
  | 'whoReadProcessor'
>

function directionOf(
  author: ChatUser,
  me: ChatUser,
  {outbound, system}: EnrichOptions['$typeMapping'],
): MessageDirection {
  for (const kind of author._id === me._id ? ['currentUser', author.extUserType] : [author.extUserType]) {
    if (outbound.includes(kind)) return 'outbound'
    if (system.includes(kind)) return 'system'
  }
  return 'inbound'
}

function enrich(message: ChatMessage, me: ChatUser, options: EnrichOptions): EnrichedMessage {
  return {
    ...message,
    $key: message.$key || message._id,
    $type: directionOf(message.author, me, options.$typeMapping),
    $content: getMessageContent(message, options.$messageHtmlProcessor, options.messageTextReplacer),
    buttons: options.messageButtonsProcessor(message.buttons, message),
    $whoRead: options.whoReadProcessor?.(message, me) ?? message.whoRead,
    replyTo: message.replyTo && enrich(message.replyTo, me, options),
  }
}

/** The specialist sees his edit or deletion at once. */
function asChanged(message: ChatMessage): ChatMessage {
  const {$edit, $state} = message
  if ($state === 'delete') return {...message, isDeleted: true}
  return $edit ? {...message, ...$edit, text: $edit.text ?? message.text, $state: 'edit'} : message
}

interface Row {
  message: EnrichedMessage
  time: number
  number: number
}

const isSending = ({message}: Row) => Number(message.$state === 'send')

/** A host may give the messages of a virtual chat ids without a number: these go by their time alone. */
const inListOrder = (a: Row, b: Row) =>
  isSending(a) - isSending(b) || a.time - b.time || a.number - b.number || 0

/** Remembers each record's enriched form, so that a change of one message makes one new object, and one row redraws. */
export function createEnricher(me: ChatUser, options: EnrichOptions) {
  const made = new WeakMap<ChatMessage, Row>()

  function rowOf(record: ChatMessage) {
    const row = made.get(record) ?? {
      message: enrich(asChanged(record), me, options),
      time: Date.parse(record.dateCreated),
      number: Number.parseInt(record._id, 10),
    }
    made.set(record, row)
    return row
  }

  return (records: ChatMessage[]) => {
    const rows = records.filter(record => !record.isHiddenDeleted).map(rowOf)
    const byKey = new Map(rows.map(row => [row.message.$key, row]))
    return [...byKey.values()].sort(inListOrder).map(({message}) => message)
  }
}

/** One entry for each key, the later one winning; oldest first, and those being sent last. */
export const enrichMessages = (messages: ChatMessage[], me: ChatUser, options: EnrichOptions) =>
  createEnricher(me, options)(messages)
