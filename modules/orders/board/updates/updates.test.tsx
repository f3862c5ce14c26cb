import {combineReducers, configureStore} from '@reduxjs/toolkit'
import {act, renderHook} from '@testing-library/react'
import {recordEvents} from '@vandro/analytics/testing/recordEvents'
import {forgetAccount} from '@vandro/ke-common/account/accountState'
import {appInactive, appOpened} from '@vandro/ke-common/store/appActions'
import {appReducers} from '@vandro/ke-common/store/appSlice'
import {getDefaultStore} from 'jotai'
import {Provider} from 'react-redux'
import {interfaceData} from '~/entities/interface-data'
import {
  freshOrdersCountAtom,
  hideOrderAtom,
  isBoardFocusedAtom,
  isHistoryFirstAtom,
  isLoadingOrdersAtom,
  OrdersService,
  ordersFilterParamsAtom,
  outdateBoard,
  setOrdersBoardAtom,
  setSearchQueryAtom,
} from '~/entities/ke-orders-entity'
import {fakePage} from '~/entities/ke-orders-entity/testing/fakePage'
import {fakeSnippet} from '~/entities/ke-orders-entity/testing/fakeSnippet'
import {refreshForNewOrders} from './refreshBoard'
import {useNewOrders} from './useNewOrders'
import {useOwnRefresh} from './useOwnRefresh'
import {useReturnToApp} from './useReturnToApp'

const MINUTE = 60_000
const PAGE = fakePage([fakeSnippet('1'), fakeSnippet('2')])
const PRICELESS = {id: 'is_price_free', type: 'TOGGLE', name: 'Цена договорная', details: {isSelected: true}}

const atoms = getDefaultStore()
const getCount = jest.spyOn(OrdersService, 'getOrderCount')
const getOrders = jest.spyOn(OrdersService, 'getOrders')

const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))
const happen = (event: () => unknown) => act(async () => void event())

function mountBoard() {
  const store = configureStore({reducer: combineReducers({...appReducers, interfaceData})})
  const {result} = renderHook(
    () => {
      const newOrders = useNewOrders()
      useReturnToApp(newOrders)
      useOwnRefresh(newOrders)
      return newOrders
    },
    {wrapper: ({children}) => <Provider store={store}>{children}</Provider>},
  )
  return {
    isAnnounced: () => result.current.areAnnounced,
    async scrollAfter(ms: number) {
      await wait(ms)
      await happen(result.current.check)
    },
    async leaveFor(ms: number) {
      await happen(() => store.dispatch(appInactive()))
      await wait(ms)
      await happen(() => store.dispatch(appOpened()))
    },
  }
}

beforeEach(() => {
  jest.useFakeTimers()
  getCount.mockReset().mockResolvedValue(2)
  getOrders.mockReset().mockResolvedValue(PAGE)
  forgetAccount()
  atoms.set(setOrdersBoardAtom, PAGE)
})

test('scrolling asks for new orders once in five minutes, and none are not announced', async () => {
  const board = mountBoard()
  getCount.mockResolvedValueOnce(0)
  await board.scrollAfter(5 * MINUTE - 1)
  expect(getCount).toHaveBeenCalledTimes(0)

  await board.scrollAfter(1)
  await board.scrollAfter(5 * MINUTE - 1)
  expect(getCount).toHaveBeenCalledTimes(1)
  expect(board.isAnnounced()).toBe(false)

  await board.scrollAfter(1)
  expect(board.isAnnounced()).toBe(true)
})

test.each([
  ['a new first page', () => atoms.set(setOrdersBoardAtom, {...PAGE, serverTs: PAGE.serverTs + 1}), 1],
  ['the start of a load, which may bring nothing', () => atoms.set(isLoadingOrdersAtom, true), 2],
  [
    'another saved filter, which leaves the clock alone',
    () => atoms.set(ordersFilterParamsAtom, [PRICELESS]),
    2,
  ],
])('the announcement ends with %s', async (_name, event, checks) => {
  const board = mountBoard()
  await board.scrollAfter(5 * MINUTE)
  await wait(4 * MINUTE)
  await happen(event)
  expect(board.isAnnounced()).toBe(false)

  await board.scrollAfter(MINUTE)
  expect(getCount).toHaveBeenCalledTimes(checks)
})

test('the announcement outlives a list of filters that was loaded again, such as by a look at the map', async () => {
  atoms.set(ordersFilterParamsAtom, [PRICELESS])
  const board = mountBoard()
  await board.scrollAfter(5 * MINUTE)
  await happen(() => atoms.set(ordersFilterParamsAtom, [{...PRICELESS}]))
  expect(board.isAnnounced()).toBe(true)
})

test('orders that were counted elsewhere are announced when the board is in front again', async () => {
  const board = mountBoard()
  await happen(() => atoms.set(freshOrdersCountAtom, 3))
  expect(board.isAnnounced()).toBe(false)
  await happen(() => atoms.set(isBoardFocusedAtom, true))
  expect(board.isAnnounced()).toBe(true)
})

test('a change of services is offered to whoever reads the board, and comes by itself when he returns to it', async () => {
  const board = mountBoard()
  await happen(() => atoms.set(isBoardFocusedAtom, true))
  await happen(outdateBoard)
  expect([board.isAnnounced(), getOrders.mock.calls.length]).toEqual([true, 0])

  const leaveAndReturn = async () => {
    await happen(() => atoms.set(isBoardFocusedAtom, false))
    await happen(() => atoms.set(isBoardFocusedAtom, true))
    await wait(1)
  }
  await leaveAndReturn()
  expect([board.isAnnounced(), getOrders.mock.calls.length]).toEqual([false, 1])
  await leaveAndReturn()
  expect(getOrders).toHaveBeenCalledTimes(1)
})

test('a short absence only counts new orders; a long one starts over without the search', async () => {
  const events = recordEvents()
  atoms.set(setSearchQueryAtom, {searchQuery: [{id: 'кран', type: 'TEXT', title: 'кран'}]})
  atoms.set(isHistoryFirstAtom, true)
  const board = mountBoard()

  await board.leaveFor(29 * MINUTE)
  expect(board.isAnnounced()).toBe(true)
  expect(getOrders).not.toHaveBeenCalled()

  await board.leaveFor(31 * MINUTE)
  expect(board.isAnnounced()).toBe(false)
  expect(getOrders.mock.calls).toMatchObject([[{searchQuery: '', sort: 'DEFAULT'}]])
  expect(events.paramsOf('BoardRefresh')).toMatchObject([{initiated_by: 'auto', board_search_query: 'кран'}])
})

test('a scroll looks for new orders soon after a refresh that has failed, and again after a lost answer', async () => {
  const board = mountBoard()
  getOrders.mockRejectedValue(new Error('Network request failed'))
  getCount.mockRejectedValueOnce(new Error('Network request failed'))
  await board.leaveFor(31 * MINUTE)
  await board.scrollAfter(MINUTE / 6 - 1)
  expect(getCount).toHaveBeenCalledTimes(0)

  await board.scrollAfter(1)
  expect(getCount).toHaveBeenCalledTimes(1)
  await board.scrollAfter(MINUTE / 6)
  expect(board.isAnnounced()).toBe(true)
  await board.scrollAfter(4 * MINUTE)
  expect(getCount).toHaveBeenCalledTimes(2)
})

test.each([
  ['every order', ['2', '1'], 1],
  ['one order twice', ['1', '1'], 0],
  ['one order and one of an earlier board', ['1', '9'], 0],
  ['every order and one of an earlier board', ['9', '1', '2'], 1],
])('hiding %s', async (_what, ids, refreshes) => {
  mountBoard()
  await happen(() => ids.map(id => atoms.set(hideOrderAtom, id)))
  await wait(1)
  expect(getOrders).toHaveBeenCalledTimes(refreshes)
})

test("the button's delayed refresh does not outlive the account", async () => {
  refreshForNewOrders()
  forgetAccount()
  await wait(500)
  expect(getOrders).not.toHaveBeenCalled()
})
