/*
 * Runs the real reducer over short series of actions, starting from an empty state, and checks
 * what is held afterwards. Nothing is mocked: the actions come from the same creators that the
 * program uses, and the records from the fakes. The tables cover how the list, the map and the
 * counts part ways, which message becomes the last one, and what survives when a record comes
 * again with fewer fields.
 */
import type {UnknownAction} from '@reduxjs/toolkit'
import {fakeChat, fakeEdge, fakeMessage} from '../testing/fakeMessenger'
import type {MessengerMessage} from '../types'
import * as list from './actions'
import * as one from './messengerActions'
import {messengersByRelType} from './messengersByRelType'

/**
 * Each action gets the state left by the one before, so their order is part of a test. Only the
 * order messengers are returned.
 */
const after = (...actions: UnknownAction[]) => actions.reduce(messengersByRelType, {}).ORDER
/**
 * The fakes below use messenger "7" and chat "1"; the numeric keys find the same entries.
 */
const chatAfter = (...actions: UnknownAction[]) => after(...actions)?.messengersMap[7]?.chatsMap[1]

/**
 * A messenger with the single chat "1", so its total equals `count`.
 */
const unread = (id: string, count: number) => fakeEdge(id, [fakeChat({unreadMessageCount: count})])
const chats = (fields = {}) => one.gotChats('ORDER', '7', [fakeChat(fields)])
const messages = (...given: MessengerMessage[]) => one.gotMessages('ORDER', '7', [{messages: given}])

describe('the list', () => {
  // Every row starts from this page: messengers 1 and 2, with 1 and 2 unread messages.
  const firstPage = list.setMessengers('ORDER', [unread('1', 1), unread('2', 2)])
  // Messenger 2 is known and comes with another count, 5; messenger 3 is new. The rows differ in
  // where 3 is put and whether the 5 is taken.
  const news = [unread('2', 5), unread('3', 3)]

  test.each([
    [
      'news',
      list.gotMessengers('ORDER', news, {updateNotShownIfNotExists: true}),
      '312',
      '123',
      {1: 1, 2: 2, 3: 3},
    ],
    ['an opened chat', list.gotMessengers('ORDER', news, {}), '312', '123', {1: 1, 2: 5, 3: 3}],
    ['a further page', list.gotMoreMessengers('ORDER', news), '123', '123', {1: 1, 2: 5, 3: 3}],
    ['a reload', list.setMessengers('ORDER', news), '23', '123', {2: 5, 3: 3}],
    ['a change of the filter', list.setMessengers('ORDER', [], true), '', '', {}],
    ['a removal', list.removeMessengers('ORDER', ['1']), '2', '12', {1: 1, 2: 2}],
    ['a count of another chat', list.updateNotShownCount('ORDER', '2', '9', 3), '12', '12', {1: 1, 2: 5}],
    ['an opened order card', one.setOrder('ORDER', '4', {id: 4}), '12', '124', {1: 1, 2: 2}],
  ])('after %s', (_, action, listed, held, totals) => {
    // A row gives the keys listed, the keys held and the totals. After the removal of "1" the list
    // is "2", while the map and the counts still have both.
    const data = after(firstPage, action)
    expect(data?.messengersList.join('')).toBe(listed)
    // Integer-like keys come in ascending order whatever the order of insertion, hence "123" even
    // where 3 was put in front.
    expect(Object.keys(data?.messengersMap ?? {}).join('')).toBe(held)
    // `Object.entries` makes strings of the numeric keys on both sides, so they can be compared.
    expect(Object.entries(data?.messengersCountsMap ?? {}).map(([key, {total}]) => [key, total])).toEqual(
      Object.entries(totals),
    )
  })
})

test('the first chat ends the empty state, and an event without any does not', () => {
  const note = {title: 'Чатов пока нет'}
  const empty = list.setMessengersEmptyState('ORDER', note)
  // `toBe` asks for the very same object: an event without messengers must not touch the note.
  expect(after(empty, list.gotMessengers('ORDER', [], {}))?.messengersEmptyState).toBe(note)
  expect(after(empty, list.gotMessengers('ORDER', [fakeEdge('7')], {}))?.messengersEmptyState).toBeNull()
})

test('a chat that comes again keeps its messages and what only some documents select', () => {
  // The last `chats()` carries neither enrichment nor page flags, so these must come from the
  // stored chat.
  const chat = chatAfter(
    one.gotChats('ORDER', '7', [fakeChat({msngrEnrich: {name: 'Анна'}, writable: false})], null, {
      hasPrev: true,
    }),
    messages(fakeMessage(1)),
    one.setCurrentChatId('ORDER', '7', '1', 500),
    chats(),
  )
  // `writable` goes back to true and `lastMessage` to null, because those two take their defaults
  // when the server leaves them out, not the stored values.
  expect(chat).toMatchObject({
    messagesList: ['1'],
    msngrEnrich: {name: 'Анна'},
    initMessagesLoadedTs: 500,
    hasPrev: true,
    writable: true,
    lastMessage: null,
  })
})

// In the first row 12, 10 and 11 arrive in this order: the list is sorted by date, but the last
// message is 11, the one added last. In the others an edit or an older message must not displace a
// newer last message.
test.each([
  [
    'the last one added to an empty chat',
    [chats(), messages(fakeMessage(12), fakeMessage(10), fakeMessage(11))],
    '10,11,12',
    'Сообщение 11',
  ],
  [
    'the newest after an edit',
    [chats(), messages(fakeMessage(12), fakeMessage(10)), messages(fakeMessage(10, {text: 'иначе'}))],
    '10,12',
    'Сообщение 12',
  ],
  [
    'not an older one that was not held',
    [chats({lastMessage: fakeMessage(20)}), messages(fakeMessage(10))],
    '10',
    'Сообщение 20',
  ],
  [
    'not an older one that is edited twice',
    [chats({lastMessage: fakeMessage(20)}), messages(fakeMessage(10)), messages(fakeMessage(10))],
    '10',
    'Сообщение 20',
  ],
  [
    'its own edit',
    [chats({lastMessage: fakeMessage(20)}), messages(fakeMessage(20, {text: 'иначе'}))],
    '20',
    'иначе',
  ],
])('the last message is %s', (_, actions, ids, text) => {
  const chat = chatAfter(...actions)
  expect([chat?.messagesList.join(), chat?.lastMessage?.text]).toEqual([ids, text])
})

test('marks go onto held messages, and leave the last message as it was', () => {
  const reader = {userType: 'CLIENT'}
  // The second message is first read and then deleted, so that both marks have to meet on one
  // record.
  const chat = chatAfter(
    chats(),
    messages(fakeMessage(1), fakeMessage(2)),
    one.messagesWasRead('ORDER', '7', {containerId: '1', shownMessages: [{messageId: '2', users: [reader]}]}),
    one.messageIsDeleted('ORDER', '7', '1', '2'),
  )
  // Deleting empties the text of the held message only; `lastMessage` still has the text it came
  // with.
  expect(chat?.messagesMap[2]).toMatchObject({text: '', isDeleted: true, whoRead: [reader]})
  expect(chat?.lastMessage).toEqual(fakeMessage(2))
})

test.each([
  ['В работе', 'SUCCESS'],
  ['Завершён', undefined],
])('a status that comes without its colour keeps it while it is the same: %s', (s4status, statusTheme) => {
  // The stored status is "В работе" with the colour SUCCESS. The same name without a colour keeps
  // SUCCESS; "Завершён" is another status and must not inherit it.
  const edge = fakeEdge('7', [], {listView: {status: {s4status: 'В работе', statusTheme: 'SUCCESS'}}})
  const news = list.gotMessengersOrders('ORDER', [
    {messengerExtId: '7', order: {id: '7', listView: {status: {s4status}, region: 'Москва'}}},
  ])
  // `region` shows that the rest of the new `listView` is taken in both cases.
  expect(after(list.setMessengers('ORDER', [edge]), news)?.messengersMap[7]?.order?.listView).toEqual({
    status: {s4status, ...(statusTheme && {statusTheme})},
    region: 'Москва',
  })
})

// In the first row only `writable` differs from the stored chat, so the event is ignored and the
// default, true, stays. In the second the status changes too, and `writable` comes along with it.
test.each([
  [{status: 'OPEN', writable: false}, true],
  [{status: 'CLOSED', writable: false}, false],
])('after the status %j a chat is writable: %s', (status, writable) => {
  const change = one.chatsStatusesChanged('ORDER', '7', [{containerId: '1', ...status}])
  expect(chatAfter(chats({status: 'OPEN'}), change)?.writable).toBe(writable)
})

test('the news of a chat that the list leaves out tell whether its client is there', () => {
  // No list was loaded before, so the messenger itself is made by the first news.
  const news = (status: string) => {
    const chat = Object({_id: '1', users: [{_id: 'client', extUserId: '5', status}]})
    return list.gotMessengersMessages('ORDER', [{messengerExtId: '7', chatsMessages: [{chat, messages: []}]}])
  }
  // The second status must replace the first, under the user's `extUserId` and not under `_id`.
  const messenger = after(news('OFFLINE'), news('ONLINE'))?.messengersMap[7]
  expect(messenger?.chatUsersStatusesMap[5]?.status).toBe('ONLINE')
})
