/*
 * Checks how a stub, a message still being sent, gives its row to the server's copy, whether that
 * comes from the socket, in the answer to the send or in a loaded page. Cases put stubs into an
 * entry, run it through the cache functions and compare rows written as key and id. "K:7" means
 * that message 7 stands in the row of send K, "7:7" that it has a row of its own.
 */
import {createChatUser, createMessage} from '../records/factories'
import type {ChatMessage} from '../records/records'
import {mergePage} from './messagePages'
import {
  allMessages,
  createEmptyMessengerCache,
  createEmptyMessengerPage,
  isEdited,
  type MessengerCache,
  markSend,
  receiveMessages,
  settleStub,
} from './messagesEntry'

const author = createChatUser()
const own = (_id: string, more?: Partial<ChatMessage>) => createMessage({_id, author, text: 'да', ...more})
const withStub = (more?: Partial<ChatMessage>) =>
  createEmptyMessengerCache('1', [own('K', {$state: 'send', ...more})])
const rows = (entry: MessengerCache) => allMessages(entry).map(({$key, _id}) => `${$key}:${_id}`)

test('of two messages that match one stub, the second is added', () => {
  // Message 7 turns the only stub into a server's message, so nothing is left for 8 to match.
  expect(rows(receiveMessages(withStub(), [own('7'), own('8')]))).toEqual(['K:7', '8:8'])
})

test('a copy that the server has reworded is listed once, in the row of its stub', () => {
  const censored = own('7', {text: '**'})
  // `settleStub` goes by key and id, not by words, so 7 ends in row K wherever the socket's copy
  // was listed.
  expect(rows(settleStub(receiveMessages(withStub(), [censored]), 'K', censored))).toEqual(['K:7'])
})

test.each<[string, Partial<ChatMessage>, Partial<ChatMessage>]>([
  ['message', {}, {text: '**'}],
  ['reply', {replyToId: '3'}, {text: '«когда?» **', rawText: '«когда?» да'}],
  ['photo', {__typename: 'ImageMessage', caption: 'да'}, {__typename: 'ImageMessage', caption: '**'}],
])('a %s in which the server has hidden a number is known by what was typed', (_, stub, shown) => {
  const censored = own('7', {isCensored: true, rawText: 'да', ...shown})
  expect(rows(receiveMessages(withStub(stub), [censored]))).toEqual(['K:7'])
  expect(rows(receiveMessages(withStub({...stub, text: 'нет', caption: 'нет'}), [censored]))).toHaveLength(2)
  expect(isEdited(censored, {text: censored.rawText ?? '', caption: stub.caption, images: []})).toBe(true)
})

test('the answer takes a copy from the send with the same words that the socket gave it to', () => {
  const stubs = createEmptyMessengerCache('1', [own('K', {$state: 'send'}), own('L', {$state: 'send'})])
  // The stubs are alike, so the socket's copies take them in order: 7 gets K, and 8 gets L. The
  // answer says that 7 is L's; 7 then takes key L, and 8 gets the freed K.
  const settle = (arrived: ChatMessage[]) => rows(settleStub(receiveMessages(stubs, arrived), 'L', own('7')))
  expect(settle([own('7')])).toEqual(['L:7'])
  expect(settle([own('7'), own('8')])).toEqual(['L:7', 'K:8'])
})

test('a text does not pass for the copy of a photo that replies without a caption', () => {
  const photo = withStub({__typename: 'ImageMessage', text: '', replyToId: '3'})
  expect(rows(receiveMessages(photo, [own('7')]))).toEqual(['K:K', '7:7'])
})

test('in a first page only a fresh message passes for the copy of a stub', () => {
  const messages = [own('6', {dateCreated: '2020-01-01T00:00:00Z'}), own('7')]
  const page = {...createEmptyMessengerPage({_id: '1'}, messages), loaded: {firstId: '6', lastId: '7'}}
  // `markSend` without an entry gives id 0 and a time five minutes back. Both ids pass that mark,
  // so it is the date of 2020 that keeps 6 out of row K.
  expect(rows(mergePage(withStub({$sentAfter: markSend()}), {kind: 'last', params: {}, page}))).toEqual([
    '6:6',
    'K:7',
  ])
})
