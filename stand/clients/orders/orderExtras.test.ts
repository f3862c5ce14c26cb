/*
 * Checks what surrounds an order: the tariff help sheet, reports of viewed orders, similar orders,
 * and the mark on an order that was answered elsewhere. The loaders run against the stand, and the
 * results are read from atoms or from the recorded requests. The help sheet and the tracker keep
 * state between calls, so their tests depend on the order of calls. The last test also needs a
 * Redux store, because loading an order's details is a thunk whose result has to reach the board's
 * atoms.
 */
import '../browserDrivers'
import {configureStore} from '@reduxjs/toolkit'
import {forgetAccount} from '@vandro/ke-common/account/accountState'
import {tellOfFailedLoad} from '@vandro/ke-common/loading/checkNetworkConnection'
import type {AppStore} from '@vandro/ke-common/store/types'
import {getOrdersList} from '~/entities/ke-orders-entity/board/getOrdersList'
import {byIdAtom} from '~/entities/ke-orders-entity/board/itemAtoms'
import {useKeSearchCrossSellItemsQuery} from '~/entities/ke-orders-entity/crossSell/crossSell.generated'
import {viewedSnippetsTracker} from '~/entities/ke-orders-entity/service/viewedSnippetsTracker'
import {helpModalAtom} from '~/entities/ke-orders-entity/tariffHelp/helpModalAtoms'
import {showHelpModal} from '~/entities/ke-orders-entity/tariffHelp/showHelpModal'
import {messengersByRelType} from '~/entities/messenger'
import {loadOrder} from '~/entities/order/details/getOrder'
import {orderDetailsMap} from '~/entities/order/details/orderDetailsMap'
import {SAMPLE_ACCOUNTS} from '../../accounts'
import {createOrders} from '../../domains/board/createOrders'
import {takeOrder} from '../../domains/messenger/orderChats'
import {orderIdOf} from '../../domains/orderCard/orderKinds'
import {atoms, ordersOnStand, until} from './ordersOnStand'

jest.mock('~/platform/alert', () => ({}))
jest.mock('@vandro/ke-common/loading/checkNetworkConnection', () => ({tellOfFailedLoad: jest.fn()}))

const HELP = 'getTariffShutter'
const VIEWED = 'SaveKeSearchViewedSnippet'

const {stand, sent, hold} = ordersOnStand()

const orderId = () => stand().use(createOrders).all()[0]?.id ?? ''
/**
 * Undefined as long as the sheet has no help, that is, on its skeleton.
 */
const helpTitle = () => atoms.get(helpModalAtom).tariffHelp?.blocks[0]?.title

test('the help sheet opens on its skeleton and shows the help that was asked for last', async () => {
  // showHelpModal returns a function that starts the load, hence the second pair of brackets. This
  // first help is there so that the check below can tell whether reopening clears it.
  await showHelpModal('details', orderId())()
  const old = await hold(HELP, showHelpModal('details', orderId()))
  expect(atoms.get(helpModalAtom)).toEqual({isVisible: true, isLoading: true, tariffHelp: null})

  await showHelpModal('orders', orderId())()
  // The older answer arrives last and must not replace the help for 'orders'.
  await old.release()
  expect(helpTitle()).toBe('Заказы, которые нужно оплатить')
})

test('help that is refused ends the loading, leaves the skeleton and says so', async () => {
  await showHelpModal('details', 'unknown')()

  // The sheet stays open without content; only the loading ends.
  expect(atoms.get(helpModalAtom)).toEqual({isVisible: true, isLoading: false, tariffHelp: null})
  expect(tellOfFailedLoad).toHaveBeenCalledTimes(1)
})

test('help whose answer gets lost is asked for again', async () => {
  // The stand handles the request but its answer is lost. The rule holds for one request, so the
  // title below can only come from a repeat.
  stand().rules.add({name: HELP, times: 1, drop: 'after'})
  await showHelpModal('details', orderId())()
  expect(helpTitle()).toBeDefined()
})

test('the first seen order is reported at once, the next ones together, and none for another account', async () => {
  // '1' goes out alone and at once; '2', '3' and '2' are gathered for the next report. Repeats are
  // kept, as the second list shows.
  for (const id of ['1', '2', '3', '2']) viewedSnippetsTracker.track(id)
  await until(() => sent(VIEWED).length === 1)
  // The gathered ids wait for a timer, which the fake clock has to pass.
  jest.advanceTimersByTime(3000)
  await until(() => sent(VIEWED).length === 2)
  expect(sent(VIEWED)).toEqual([{snippetIds: ['1']}, {snippetIds: ['2', '3', '2']}])

  for (const id of ['4', '5']) viewedSnippetsTracker.track(id)
  // Makes sure that something is waiting, or the empty list after forgetAccount would prove
  // nothing.
  expect(viewedSnippetsTracker.snippetIdsToTrack).toContain('5')
  forgetAccount()
  expect(viewedSnippetsTracker.snippetIdsToTrack).toEqual([])
})

test('a similar order comes with the analytics of both its fragments', async () => {
  // The generated fetcher is called directly, so no component has to be rendered.
  const answer = await useKeSearchCrossSellItemsQuery.fetcher({orderId: orderId()})()

  expect(answer.keSearchCrossSellItems?.items?.[0]).toMatchObject({
    title: expect.any(String),
    analyticsData: {caseId: expect.any(String), conceptBoard: 'similar'},
  })
})

test('an order that was answered elsewhere leaves the board once it is loaded', async () => {
  const id = orderIdOf('toTake')
  await getOrdersList()
  const reducer = {orderDetailsMap, messengersByRelType}
  const store = configureStore({reducer}) as unknown as AppStore
  await store.dispatch(loadOrder(id))
  // Loading the details must not mark an order that nobody has answered for this account, so the
  // mark below comes from the later change.
  expect(atoms.get(byIdAtom)[id]).not.toHaveProperty('isBidded')

  // The order is taken on the stand itself, past the app, which learns of it with the next load of
  // the details.
  takeOrder(
    stand().use(world => world),
    SAMPLE_ACCOUNTS.marina,
    id,
  )
  await store.dispatch(loadOrder(id))
  // The order keeps its entry in byIdAtom and gets the mark there.
  expect(atoms.get(byIdAtom)[id]).toHaveProperty('isBidded', true)
})
