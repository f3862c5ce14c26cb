import type {MessagesPageParams} from '@vandro/network/schema.generated'
import {MILLISECONDS_IN_MINUTE} from '@vandro/utils'
import isEqual from 'lodash/isEqual'
import map from 'lodash/map'
import pickBy from 'lodash/pickBy'
import {updateMessageKeys} from '../records/messageKeys'
import {isImageMessage} from '../records/messageKinds'
import type {ChatInfo, ChatMessage, EditedContent, MessengerPage, SendMark} from '../records/records'
import {isSameMessage, typedTexts} from '../records/stubs'

/**
 * The messages of one chat, and every way in which they change. An id is listed once. What a function leaves
 * unchanged (a message, a page, the entry) stays the same object.
 */
export interface MessengerCache {
  /** Oldest first. Live messages and stubs join the last one. */
  pages: MessengerPage[]
  /** What each page was asked with; nothing for the page at which the chat opened. A new list with every answer. */
  pageParams: (MessagesPageParams | undefined)[]
}

export const createEmptyMessengerPage = (chat: ChatInfo, messages: ChatMessage[] = []): MessengerPage => ({
  hasNext: false,
  hasPrev: false,
  chat,
  messages,
})

export const createEmptyMessengerCache = (chatId: string, messages?: ChatMessage[]): MessengerCache => ({
  pageParams: [undefined],
  pages: [createEmptyMessengerPage({_id: chatId}, messages)],
})

export const isStub = (message: ChatMessage) => message.$state === 'send'

export const allMessages = (entry?: MessengerCache) => entry?.pages.flatMap(page => page.messages) ?? []

export const findMessage = (entry: MessengerCache | undefined, id: string) =>
  allMessages(entry).find(message => message._id === id)

export const hasLoadedPage = (entry?: MessengerCache) => Boolean(entry?.pages.some(page => page.loaded))

/** A message for which `change` gives nothing leaves the list. */
export function mapMessages(
  entry: MessengerCache,
  change: (message: ChatMessage) => ChatMessage | undefined,
) {
  const pages = entry.pages.map(page => {
    const messages = page.messages.map(change)
    const isSame = messages.every((message, index) => message === page.messages[index])
    return isSame ? page : {...page, messages: messages.filter(message => message !== undefined)}
  })
  return pages.every((page, index) => page === entry.pages[index]) ? entry : {...entry, pages}
}

export const changeMessage = (
  entry: MessengerCache,
  id: string,
  change: (message: ChatMessage) => ChatMessage,
) => mapMessages(entry, message => (message._id === id ? change(message) : message))

export function appendMessages(entry: MessengerCache, added: ChatMessage[]): MessengerCache {
  const last = entry.pages.at(-1)
  if (!last || !added.length) return entry
  return {...entry, pages: [...entry.pages.slice(0, -1), {...last, messages: [...last.messages, ...added]}]}
}

/** How far the phone's clock may be ahead of the server's. */
const CLOCK_TOLERANCE_MS = 5 * MILLISECONDS_IN_MINUTE

export function markSend(entry?: MessengerCache): SendMark {
  const last = entry?.pages.at(-1)
  const ids = last?.messages.filter(message => !isStub(message)).map(message => Number(message._id)) ?? []
  const id = String(Math.max(Number(last?.loaded?.lastId ?? 0), ...ids))
  return last?.loaded && !last.hasNext ? {id} : {id, time: Date.now() - CLOCK_TOLERANCE_MS}
}

/** Now, but after the last message: the phone's clock may be slow, and a failed message is listed by its time. */
export function timeOfSend(entry?: MessengerCache) {
  const last = Date.parse(allMessages(entry).at(-1)?.dateCreated ?? '') || 0
  return new Date(Math.max(Date.now(), last + 1)).toISOString()
}

export const liesAfter = (message: ChatMessage, {id, time}: SendMark) =>
  Number(message._id) > Number(id) && (!time || Date.parse(message.dateCreated) >= time)

/** Equal words are not enough: the specialist may have said the same before. */
export function isCopyOf(stub: ChatMessage, message: ChatMessage) {
  const mark = stub.$sentAfter
  const isInPlace = !mark || (liesAfter(message, mark) && !mark.except?.includes(message._id))
  return isInPlace && isSameMessage(stub, message)
}

/** Remembers that `sent`, however alike, came from another send. */
export function ruleOutCopy(unsent: ChatMessage, sent: ChatMessage): ChatMessage {
  const mark = unsent.$sentAfter
  if (!mark || !isCopyOf(unsent, sent)) return unsent
  return {...unsent, $sentAfter: {...mark, except: [...(mark.except ?? []), sent._id]}}
}

/** It makes no difference which of these sends has arrived. Photos may differ under one caption. */
export const areInterchangeable = ([first, ...others]: ChatMessage[]) =>
  others.every(other => !isImageMessage(other) && other.text === first?.text)

/** Nothing where different sends may be its source: the answer to the right one will tell. */
export function findStubOf(stubs: ChatMessage[], message: ChatMessage) {
  const sources = stubs.filter(stub => isCopyOf(stub, message))
  return areInterchangeable(sources) ? sources[0] : undefined
}

export const isEdited = (message: ChatMessage, {text = '', caption, images}: EditedContent) =>
  caption === undefined
    ? typedTexts(message).includes(text)
    : typedTexts(message, message.caption).includes(caption) &&
      isEqual(map(message.images, '_id'), map(images, '_id'))

/** The server's copy says nothing of an edit or a deletion that is still on its way there. */
function renewMessage({$key, $state, $edit}: ChatMessage, copy: ChatMessage): ChatMessage {
  return {
    ...updateMessageKeys(copy, $key),
    ...($state === 'delete' && {$state}),
    ...($edit && !isEdited(copy, $edit) && {$edit}),
  }
}

/** An answer's copy is older than whatever has happened to the message since the request left. */
export function reconcile(answered: ChatMessage, listed: ChatMessage, atRequest?: ChatMessage) {
  if (!atRequest) return listed
  const changedSince = pickBy(listed, (value, field) => value !== atRequest[field as keyof ChatMessage])
  return renewMessage(listed, {...answered, ...changedSince})
}

/** Messages from the socket. Each replaces its older self, else the stub whose copy it is, else joins the end. */
export function receiveMessages(entry: MessengerCache, incoming: ChatMessage[]) {
  return incoming.reduce((current, message) => {
    const listed = allMessages(current)
    const replaced = listed.find(({_id}) => _id === message._id) ?? findStubOf(listed.filter(isStub), message)
    return replaced
      ? changeMessage(current, replaced._id, old => renewMessage(old, message))
      : appendMessages(current, [message])
  }, entry)
}

/**
 * The server has confirmed the send with this key. The socket or a page may have brought its copy first, and matched
 * it by its words with the wrong send. The answer is certain, and puts that right.
 */
export function settleStub(entry: MessengerCache, key: string, sent: ChatMessage) {
  const row = allMessages(entry).find(message => message.$key === key)
  const listed = findMessage(entry, sent._id)
  const freedKey = listed && !isUnclaimed(listed) ? listed.$key : undefined

  const settled = mapMessages(entry, message => {
    // The copy that was there before the answer belongs in this send's row.
    if (message === listed) return message === row ? message : updateMessageKeys(message, key)
    if (message !== row) return isStub(message) ? ruleOutCopy(message, sent) : message
    // The row was given to another send's copy, which leaves it.
    if (!isStub(row)) return updateMessageKeys(row, freedKey ?? row._id)
    return listed ? undefined : updateMessageKeys(sent, key)
  })
  return findMessage(settled, sent._id) ? settled : appendMessages(settled, [updateMessageKeys(sent, key)])
}

export const removeStub = (entry: MessengerCache, key: string) =>
  mapMessages(entry, message => (isStub(message) && message.$key === key ? undefined : message))

/** No send of this phone has been recognised in it. */
export const isUnclaimed = (message: ChatMessage) => message.$key === message._id && !isStub(message)

/** Lets a message of the server take over the row of the send that it came from. */
export const claimMessage = (entry: MessengerCache, id: string, key: string) =>
  changeMessage(entry, id, message => (isUnclaimed(message) ? updateMessageKeys(message, key) : message))

/** The server's message that has taken over the row of a send. */
export const findDelivered = (entry: MessengerCache | undefined, key: string) =>
  allMessages(entry).find(message => message.$key === key && !isStub(message))
