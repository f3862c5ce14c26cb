/*
 * Runs the app's messenger store against a stand and checks that late, repeated or refused answers
 * do not spoil what the specialist sees. Most tests call `start`, which opens the socket and fills
 * the first page, then use `hold` to keep one request back while the state changes, and `release`
 * it. Chats are written to on the stand's side through its domain objects, reach the store by
 * subscriptions or by a reload, and are read back with the messenger's selectors. Navigation and
 * alerts are mocked and leave their traces in `mockSeen`.
 */
import '../browserDrivers'
import {configureStore} from '@reduxjs/toolkit'
import {MyOrdersAnalytics} from '@vandro/analytics/features/MyOrdersAnalytics'
import {forgetAccount} from '@vandro/ke-common/account/accountState'
import {errorStateAtom, MESSENGERS_SCREEN_ID} from '@vandro/ke-common/loading/errorState'
import {shuttersReducers} from '@vandro/ke-common/store/shutters'
import type {AppStore} from '@vandro/ke-common/store/types'
import {initRtp, rtp} from '@vandro/network/rtp/rtp'
import {removeTokens, setToken} from '@vandro/network/session/AuthTokenService'
import {noop} from '@vandro/utils'
import isEqual from 'lodash/isEqual'
import * as messenger from '~/entities/messenger'
import {initChatMessageHandlers} from '~/entities/messenger/socket/rawMessages'
import {onOrders} from '~/entities/messenger/socket/subscriptionEvents'
import {removeMessengers} from '~/entities/messenger/store/actions'
import {loadIntercom} from '~/modules/support/chat/loadIntercom'
import {subscribeToSupportChat} from '~/modules/support/chat/subscribeToSupportChat'
import {SAMPLE_ACCOUNTS} from '../../accounts'
import {createOrderHistory} from '../../domains/board/createOrderHistory'
import {unreadCount} from '../../domains/chats/chat'
import {createChats} from '../../domains/chats/createChats'
import {dealOrderIdAt, dealOrderIdOf} from '../../domains/messenger/sampleDeals'
import {createSupportChats} from '../../domains/support/createSupportChats'
import {atoms, ordersOnStand, until} from '../orders/ordersOnStand'

/**
 * Jest lifts the `jest.mock` calls above the imports and lets their factories use outside
 * variables only when the name starts with `mock`. The factories touch these two only inside
 * functions, so they are filled by the time they are read.
 */
const mockSeen: unknown[] = []
const mockFromHere = {
  goTo: (...destination: unknown[]) => mockSeen.push(destination),
  show: (display: () => void) => display(),
}
jest.mock('@vandro/rke-navigation/rkeNavigation', () => ({
  rkeNavigation: {fromHere: () => mockFromHere, getCurrentRoute: jest.fn()},
}))
jest.mock('~/platform/alert', () => ({alert: {show: ({title}: {title: string}) => mockSeen.push(title)}}))
jest.mock('~/platform/networkState', () => ({}))
jest.mock('@vandro/analytics/features/MyOrdersAnalytics', () => ({
  MyOrdersAnalytics: {MessageReceived: jest.fn()},
}))

const LIST = 'rkeQueryMyMessengersList'
const UNREAD = dealOrderIdOf('unreadInBoth')
/** To the joins, the states, the messages and the orders. */
const SUBSCRIPTIONS = 4

const {stand, sent, hold, failNext} = ordersOnStand()
let store: AppStore

// A new store for each test, made of just the slices that the messenger works with; the cast
// covers the rest of `AppStore`.
beforeEach(() => {
  const {filtersList, filtersMap, me, messengersByRelType} = messenger
  const reducer = {filtersList, filtersMap, me, messengersByRelType, shutters: shuttersReducers}
  store = configureStore({reducer}) as unknown as AppStore
})
// The socket belongs to the module and not to the store, so it would otherwise outlive the test
// along with its subscriptions.
afterEach(() => rtp.close())

const data = () => messenger.getOrderMessengersData(store.getState())
const listed = () => messenger.getOrderMessengersList(store.getState())
const clientChatOf = (orderId: string) =>
  messenger.getChatOfType('MSNGR_PREP_CLIENT', data()?.messengersMap[orderId])

/**
 * Throws at once for an order without a chat, instead of letting a later `until` wait for
 * something that cannot come.
 */
function chatOnStand(orderId: string) {
  const chat = stand().use(createChats).orderChat(SAMPLE_ACCOUNTS.marina, orderId)
  if (!chat) throw new Error(`The stand has no chat of the order ${orderId}`)
  return chat
}

async function start() {
  await initRtp()
  await store.dispatch(messenger.initMessengers())
  // The dispatch may end before the page is in the store, as the first test shows, so the list
  // itself is waited for.
  await until(() => listed().length > 0)
}

test('the list stays marked as loading until its page has come, also when the subscriptions were quicker', async () => {
  await initRtp()
  const run = await hold(LIST, () => store.dispatch(messenger.initMessengers()))
  await run.ended
  // The run has ended and only the page is still held, so nothing but the page may clear the mark.
  expect(data()?.isMessengersLoading).toBe(true)

  await run.release()
  await until(() => !data()?.isMessengersLoading)
  expect(listed()).toHaveLength(20)
})

test('a second run takes the place of the subscriptions, so that a message is handled once', async () => {
  await start()
  await store.dispatch(messenger.initMessengers())
  stand().use(createChats).clientWrites(chatOnStand(UNREAD), 'Ещё вопрос')

  await until(() => clientChatOf(UNREAD)?.lastMessage?.text === 'Ещё вопрос')
  // Two runs that both stayed subscribed would make eight here, and the analytics below would
  // count the message twice.
  expect(stand().listenedFields()).toHaveLength(SUBSCRIPTIONS)
  expect(MyOrdersAnalytics.MessageReceived).toHaveBeenCalledTimes(1)
})

test('an edit of an old message of an unopened chat leaves its last message', async () => {
  await start()
  const [oldest] = chatOnStand(UNREAD).messages
  if (oldest) stand().use(createChats).edit(oldest, 'Исправлено')

  // The list of an unopened chat is empty until the edit arrives. Without this wait the check
  // below would pass before anything had happened.
  await until(() => clientChatOf(UNREAD)?.messagesList.length)
  expect(clientChatOf(UNREAD)?.lastMessage?.text).toBe('В десять будет удобно?')
})

test.each([
  [
    'a further page',
    () =>
      store.dispatch(messenger.loadMoreMessengers('ORDER', data()?.messengersMap[dealOrderIdAt(10)]?.cursor)),
  ],
  ['a silent reload', () => store.dispatch(messenger.initMessengers(true))],
])('%s of the former filter does not land in the chosen one', async (_, load) => {
  await start()
  const late = await hold(LIST, load)
  store.dispatch(messenger.applyMessengersFilter(1))
  // The chosen filter is empty, so any chat found in the list after the release must come from the
  // held answer.
  await until(() => data()?.messengersEmptyState)
  await late.release()
  // Its answer comes after the held one.
  await store.dispatch(messenger.loadMessengersCounts())

  expect(data()).toMatchObject({messengersList: [], messengersEmptyState: {title: 'В архиве пусто'}})
})

test('a page that was under way during a reload leaves no gap in the list', async () => {
  await start()
  const loadMore = () =>
    store.dispatch(
      messenger.loadMoreMessengers('ORDER', data()?.messengersMap[listed().at(-1) ?? '']?.cursor),
    )
  await loadMore()
  // Two pages, 40 chats, are listed by now. The reload cuts them back to 20, so adding the third
  // page would put chats 41 to 60 right behind the 20th.
  const thirdPage = await hold(LIST, loadMore)
  await store.dispatch(messenger.initMessengers(true))
  await until(() => listed().length === 20)
  await thirdPage.release()

  expect(listed()).toHaveLength(20)
})

test.each([
  [LIST, () => store.dispatch(messenger.initMessengers(true))],
  ['rkeQueryMessengersCounts', () => store.dispatch(messenger.loadMessengersCounts())],
  ['rkeMessengerChats', () => store.dispatch(messenger.loadEnrichedMessenger('ORDER', UNREAD, {}))],
])('a slow answer to %s leaves what was written and read meanwhile', async (name, load) => {
  const chats = stand().use(createChats)
  const chat = chatOnStand(UNREAD)
  const shown = () => ({
    text: clientChatOf(UNREAD)?.lastMessage?.text,
    unread: data()?.messengersCountsMap[UNREAD]?.chatCountsMap[chat.id],
    badge: messenger.getUnreadMessagesCount(store.getState()),
  })
  initChatMessageHandlers(store.dispatch, store.getState)
  await start()
  // The sum below needs the badge as loaded; taken before the counts arrived, it would be zero or
  // undefined.
  await until(() => shown().badge)
  const {badge} = shown()

  const late = await hold(name, load)
  // One of the loads is a whole `initMessengers`, so the four subscriptions must be in place
  // before the stand writes, or the news could go unheard.
  await until(() => stand().listenedFields().length === SUBSCRIPTIONS)
  const read = chats.read(chat, chat.me)
  chats.clientWrites(chat, 'Ещё вопрос')
  // Reading takes the chat's unread messages off the badge and the new message adds one: with a
  // badge of 5 and two messages read, 5 - 2 + 1 = 4. The chat itself is left with 1 unread.
  const news = {text: 'Ещё вопрос', unread: 1, badge: badge - read.length + 1}
  // The news has to be in the store before the held answer is let go, since the point is that the
  // answer does not overwrite it.
  await until(() => isEqual(shown(), news))
  await late.release()
  // Its answer comes after the held one.
  await store.dispatch(messenger.loadMoreMessengers('ORDER', 'nowhere'))

  expect(shown()).toEqual(news)
})

test.each([
  ['is loaded anew', {}, () => listed().length === 20],
  [
    'says so when it got no answer',
    {data: {me: {rkeMessengersByFilter: null}}},
    () => atoms.get(errorStateAtom)[MESSENGERS_SCREEN_ID],
  ],
])('when the last listed chat moves to another filter, the list %s', async (_, rule, isDone) => {
  await start()
  // Added only after `start`, so the first page loads as usual and the rule meets the reload. An
  // empty rule changes nothing in the answer.
  stand().rules.add({name: LIST, ...rule})
  // Leaves a single chat, so that moving it to the archive below empties the list, which is what
  // has to bring on a new load.
  store.dispatch(removeMessengers('ORDER', listed().slice(1)))
  const [last = ''] = listed()
  store.dispatch(onOrders([{messengerExtId: last, order: {id: last, rkeFilterId: 'archive'}}]))

  await until(isDone)
})

test('without a socket the chats are loaded, and a look for news brings all pages that were opened up to date', async () => {
  process.env.EXPO_PUBLIC_REALTIME_ORIGIN = 'no address'
  await expect(initRtp()).rejects.toThrow()
  await store.dispatch(messenger.lookWithoutSocket())
  await until(() => listed().length === 20)
  // The specialist scrolls on while the phone looks.
  const look = await hold(LIST, () => store.dispatch(messenger.lookWithoutSocket()))
  // Opens the second page while the first page of the look is held. The release must not cut the
  // list back, hence 40 chats afterwards.
  await store.dispatch(
    messenger.loadMoreMessengers('ORDER', data()?.messengersMap[listed().at(-1) ?? '']?.cursor),
  )
  await look.release()
  const before = listed()
  expect(before).toHaveLength(40)

  const orderId = dealOrderIdAt(45)
  stand().use(createChats).clientWrites(chatOnStand(orderId), 'Вы ещё свободны?')
  // Both are among the 40 listed chats, while the order that gets the message is not listed yet.
  const [refused, refusedBelow] = [dealOrderIdAt(10), dealOrderIdAt(30)]
  const history = stand().use(createOrderHistory).of(SAMPLE_ACCOUNTS.marina.id)
  for (const id of [refused, refusedBelow]) history.refused.add(id)
  await store.dispatch(messenger.lookWithoutSocket())
  await until(() => listed().includes(orderId))
  const left = before.filter(id => id !== refused && id !== refusedBelow)
  expect(listed()).toHaveLength(40)
  // Of the 40, 38 are left; the order with the new message goes on top, which makes 39, and one
  // chat moves up from below to fill the 40th place. That last one is cut off, as `before` cannot
  // name it.
  expect(listed().slice(0, -1)).toEqual([orderId, ...left])
  process.env.EXPO_PUBLIC_REALTIME_ORIGIN = ''
})

test('the support chat hears of news though its first request was refused, and a slow load leaves them', async () => {
  const chat = stand().use(createSupportChats).chatOf(SAMPLE_ACCOUNTS.marina)
  const lastText = () => {
    const [support] = Object.values(messenger.getSupportMessengersMap(store.getState()))
    return support?.chatsMap[chat.id]?.lastMessage?.text
  }
  await initRtp()
  failNext('createIntercomContainer')
  store.dispatch(subscribeToSupportChat())
  // Waits until the request that `failNext` refuses has gone out, so that the slow load starts
  // only after the refusal was used.
  await until(() => sent('createIntercomContainer').length === 1)
  const late = await hold('rkeMessengerChatsIntercom', () => store.dispatch(loadIntercom(noop)))
  // It has no orders.
  await until(() => stand().listenedFields().length === SUBSCRIPTIONS - 1)
  stand().use(createChats).clientWrites(chat, 'Здравствуйте, это Анна')
  await until(() => lastText() === 'Здравствуйте, это Анна')
  await late.release()

  expect(lastText()).toBe('Здравствуйте, это Анна')
})

test.each([
  [LIST, () => store.dispatch(messenger.loadMoreMessengers('ORDER'))],
  ['rkeQueryMessengersCounts', () => store.dispatch(messenger.loadMessengersCounts())],
  [
    'rkeMessengerChats',
    () => store.dispatch(messenger.loadEnrichedMessenger('ORDER', UNREAD, {showLoading: true})),
  ],
])('a late answer to %s changes nothing after a log-out', async (name, load) => {
  await start()
  // Lets the counts arrive first; coming later, they would change the state between the two looks
  // at it.
  await until(() => messenger.getUnreadMessagesCount(store.getState()))
  const late = await hold(name, load)
  forgetAccount()
  await removeTokens()
  const before = store.getState()
  await late.release()

  // Compares by identity: a reducer that took the late answer in would make a new state object,
  // even one with equal contents.
  expect(store.getState()).toBe(before)
})

test('an opened chat is loaded once, and loading it marks nothing as read', async () => {
  await start()
  const {id: chatId} = chatOnStand(UNREAD)
  store.dispatch(messenger.showTab('ORDER', UNREAD, 'CHAT', chatId))
  const open = () => store.dispatch(messenger.loadEnrichedMessenger('ORDER', UNREAD, {chatId}))
  // Two openings at the same time and a third after them cover both a request under way and a chat
  // already loaded. All three together may send each request once.
  await Promise.all([open(), open()])
  await open()

  expect(clientChatOf(UNREAD)?.messagesList).toHaveLength(2)
  expect(['rkeMessengerChats', 'rkeMessengerChatMessages'].map(name => sent(name).length)).toEqual([1, 1])
  // Asked of the stand and not of the store, so a read mark sent by the app would show here,
  // although the chat's tab is open.
  expect(unreadCount(chatOnStand(UNREAD))).toBe(2)
})

test.each([
  ['an answer', {}, ['ordersChat', {orderId: Number(UNREAD), fromOrder: true}]],
  ['a failure', {errors: [{message: 'Broken'}]}, 'Что-то сломалось'],
  ['an ended session', {errors: [{message: 'Access denied'}]}],
])('a join opens the chat only on success, and tells of its failure: %s', async (_, rule, ...seen) => {
  // Emptied in place, because the mocks push into this very array and earlier tests may have left
  // entries.
  mockSeen.length = 0
  stand().rules.add({name: 'joinChatNk', ...rule})
  if (seen.length === 0) await setToken('revoked')
  const join = () => store.dispatch(messenger.joinNk(Number(UNREAD)))
  // Like a double press: the second join must not send a request of its own or open the chat
  // twice.
  await Promise.all([join(), join()])

  expect(sent('joinChatNk')).toHaveLength(1)
  expect(mockSeen).toEqual(seen)
})
