/*
 * Tests the messenger part of the state together with the middlewares that act on it: sorting,
 * dropping old messages, the icon's badge and the filters. The first two tests use `storeOf`, a
 * store with just the two middlewares they need and messengers given by hand; the last two use the
 * full app store. The small builders fill in a complete chat or messenger, so each test names only
 * the fields it is about.
 */
import {configureStore} from '@reduxjs/toolkit'
import {logOutReact} from '@vandro/ke-common/store/appActions'
import type {Messenger, MessengerChat} from '~/entities/messenger'
import * as actions from '~/entities/messenger'
import {emptyMessenger, emptyMessengersData, setSupportChatUnreadCount} from '~/entities/messenger'
import {pushes} from '~/platform/pushes'
import {configureAppStore} from './configureAppStore'
import {messagesClean} from './middlewares/messagesClean'
import {messengersSort} from './middlewares/messengersSort'
import {getAppEmptyState, rootReducer} from './rootReducer'

/**
 * The day goes into the date as it is, so it must have two digits: 12 gives 2026-05-12.
 */
const message = (_id: string, day: number) => ({_id, dateCreated: `2026-05-${day}T10:00:00Z`})

/**
 * By default a chat holds one message in its map but has no `lastMessage` and no load time, so it
 * counts neither as recently written to nor as opened.
 */
const chat = (_id: string, fields: Partial<MessengerChat> = {}): MessengerChat => ({
  _id,
  type: 'MSNGR_PREP_CLIENT',
  lastMessage: null,
  messagesList: ['1'],
  messagesMap: {1: message('1', 10)},
  initMessagesLoadedTs: null,
  hasPrev: false,
  hasNext: false,
  ...fields,
})

/**
 * Gives a key and value pair, so that `storeOf` can make both the ordered list and the map from
 * the same input.
 */
const messenger = (
  id: string,
  chats: MessengerChat[],
  fields: Partial<Messenger> = {},
): [string, Messenger] => [
  id,
  {
    ...emptyMessenger(),
    order: {id},
    isInited: true,
    chatsList: chats.map(({_id}) => _id),
    chatsMap: Object.fromEntries(chats.map(one => [one._id, one])),
    ...fields,
  },
]

/**
 * The list keeps the order of the input, which lets a test start from a wrong order.
 */
function storeOf(messengers: [string, Messenger][]) {
  const ORDER = {
    ...emptyMessengersData(),
    messengersList: messengers.map(([key]) => key),
    messengersMap: Object.fromEntries(messengers),
  }
  const store = configureStore({
    reducer: rootReducer,
    preloadedState: {...getAppEmptyState({}), messengersByRelType: {ORDER}},
    middleware: withThunks => withThunks().concat(messengersSort, messagesClean),
  })
  return {dispatch: store.dispatch, orders: () => store.getState().messengersByRelType.ORDER}
}

afterEach(() => jest.restoreAllMocks())

test('news sort the messengers, and a list that is in order is left alone', () => {
  jest.useFakeTimers()
  // Messenger 6 has no chats and leads by its order's date, the 13th. In 5 and 4 the latest
  // messages are both of the 12th, and message 100 goes before 99. Those without a last message
  // close the list as 3, 9, 10, by number and not as text, where 10 would come first.
  const {dispatch, orders} = storeOf([
    messenger('10', [chat('1')]),
    messenger('9', [chat('2')]),
    messenger('3', []),
    messenger('4', [chat('3', {lastMessage: message('99', 12)})]),
    messenger('5', [
      chat('4', {lastMessage: message('7', 11)}),
      chat('5', {lastMessage: message('100', 12)}),
    ]),
    messenger('6', [], {order: {id: '6', lastRZayavkaDate: '2026-05-13T10:00:00Z'}}),
  ])
  const bringNews = () => {
    dispatch(actions.gotMessages('ORDER', '3', []))
    // The new order is read only after the pending timers have run.
    jest.runOnlyPendingTimers()
    return orders()?.messengersList
  }

  const sorted = bringNews()
  expect(sorted).toEqual(['6', '5', '4', '3', '9', '10'])
  // `toBe` asks for the very same array: a second sort with nothing to move must not replace the
  // list.
  expect(bringNews()).toBe(sorted)
})

test('only the five chats opened last keep their messages', () => {
  const ids = ['1', '2', '3', '4', '5', '6']
  // Messenger 7 has a chat with a load time but is not inited, so it must be neither counted among
  // the five nor emptied.
  const {dispatch, orders} = storeOf([
    ...ids.map(id => messenger(id, [chat(id, {lastMessage: message('1', 10)})])),
    messenger('7', [chat('7', {initMessagesLoadedTs: 1})], {isInited: false}),
  ])
  const chatOf = (id: string) => orders()?.messengersMap[id]?.chatsMap[id]

  // The turns give load times 100 to 106. Chat 1 is opened at 100 and again at 105, so when chat 6
  // opens at 106 the order is 6, 1, 5, 4, 3, 2, and the sixth, chat 2, loses its messages.
  for (const [turn, id] of ['1', '2', '3', '4', '5', '1', '6'].entries()) {
    dispatch(actions.setCurrentChatId('ORDER', id, id, 100 + turn))
  }

  expect([...ids, '7'].filter(id => chatOf(id)?.messagesList.length === 0)).toEqual(['2'])
  // The emptied chat keeps its last message, while `hasPrev` says that there are messages to load
  // again.
  expect(chatOf('2')).toMatchObject({initMessagesLoadedTs: null, hasPrev: true, lastMessage: {_id: '1'}})
})

test('the icon counts the unread messages of the orders and of support, until a log-out', async () => {
  const setBadge = jest.spyOn(pushes, 'setBadge')
  const {dispatch} = await configureAppStore()

  dispatch(setSupportChatUnreadCount(3))
  dispatch(actions.setFiltersCounts({work: 2, archive: null}))
  dispatch(actions.updateNotShownCount('ORDER', '1', '1', 4, {work: 4, archive: 1}))
  dispatch(logOutReact())

  // Support alone gives 3; the filters add 2 for 5; then 4 + 1 replace that 2, and with support
  // make 8. The null count adds nothing, and the log-out brings 0.
  expect(setBadge.mock.calls).toEqual([[3], [5], [8], [0]])
})

test('filters keep counts that came before them, and their selection when they come again', async () => {
  const {dispatch, getState} = await configureAppStore()
  const me = {
    rkeMessengerFilterTypes: [
      {id: 'work', title: 'В работе', selected: false, sort: 2},
      {id: 'all', title: 'Все', selected: true, sort: 1},
    ],
  }

  // The counts come before any filter exists, and must still appear as badges once `gotMeInfo`
  // brings the filters.
  dispatch(actions.setFiltersCounts({work: 2}))
  dispatch(actions.gotMeInfo(me))
  dispatch(actions.setFilterSelection('work'))
  // The server's data again marks `all` as selected, but the choice of `work` made in between must
  // win.
  dispatch(actions.gotMeInfo(me))

  expect(getState().filtersList).toEqual(['all', 'work'])
  expect(getState().filtersMap).toMatchObject({
    all: {title: 'Все', selected: false, badge: 2},
    work: {title: 'В работе', selected: true, badge: 2},
  })
})
