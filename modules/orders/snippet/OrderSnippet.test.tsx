/*
 * Checks a row of the board through its whole life: seen, tapped, swiped, refused, undone,
 * recycled and answered. The tests drive it by gestures, atoms and fake time, and compare the
 * state of the row with the requests and events that went out. The fake server holds each refusal
 * until it is answered, so the order of swipe, undo, answer and passing time is up to the test.
 * Orders and session are loaded anew before each test.
 */
import {configureStore} from '@reduxjs/toolkit'
import {act, fireEvent} from '@testing-library/react'
import {recordEvents} from '@vandro/analytics/testing/recordEvents'
import {forgetAccount} from '@vandro/ke-common/account/accountState'
import {createAppStoreWith} from '@vandro/ke-common/store/getAppStore'
import {shuttersReducers} from '@vandro/ke-common/store/shutters'
import type {AppStore} from '@vandro/ke-common/store/types'
import {logger} from '@vandro/ke-logger'
import {getDefaultStore, type WritableAtom} from 'jotai'
import {Profiler} from 'react'
import {
  generateSessionData,
  hiddenOrderIdListAtom,
  hideOrderAtom,
  isBoardFocusedAtom,
  isLoadingMoreOrdersAtom,
  sentBidAtom,
  sessionDataAtom,
  setOrderSeenAtom,
  setOrdersBoardAtom,
  setSnippetSeenAtom,
  viewedSnippetsTracker,
} from '~/entities/ke-orders-entity'
import {fakePage} from '~/entities/ke-orders-entity/testing/fakePage'
import {fakeSnippet} from '~/entities/ke-orders-entity/testing/fakeSnippet'
import {alert} from '~/platform/alert'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {holdRefusals, LOST_ANSWER} from '../testing/holdRefusals'
import {cardOf, pass, rowStateOf, swipe} from '../testing/rowGestures'
import {OrderSnippetConnected} from './OrderSnippetConnected'
import type {RefusePayload} from './refusal/RefusePayload'

// No alert is drawn; a test presses its buttons through the arguments of the last call.
jest.mock('~/platform/alert', () => ({alert: {show: jest.fn()}}))

const store = configureStore({
  reducer: {shutters: shuttersReducers},
  // The state of the form holds its close callback, a function, which this check would complain
  // about.
  middleware: all => all({serializableCheck: false}),
})
// Code that asks for the app's store gets this one, so a test can see the refusal form open and
// close it. It has just the shutters, hence the cast.
createAppStoreWith(async () => store as unknown as AppStore)

/**
 * The `void` keeps the result of `set` from `act`, which would otherwise wait for a returned
 * promise. The comma after `Value` tells the parser that this is no JSX tag.
 */
const set = <Value,>(target: WritableAtom<unknown, [Value], unknown>, value: Value) =>
  act(() => void getDefaultStore().set(target, value))

/**
 * The first is fresh and has a score and a badge to look for in events, the second is plain, and
 * the third must be refused through the form.
 */
const ORDERS = [
  fakeSnippet('1', {isFresh: true, analyticsData: {score: 5}, badges: [{id: 'b', label: 'Срочно'}]}),
  fakeSnippet('2'),
  fakeSnippet('3', {shouldRequestRefuseReasons: true}),
]

/**
 * Each call begins a new session, so a second one within a test stands for a reload of the board.
 */
function loadBoard() {
  set(setOrdersBoardAtom, fakePage(ORDERS))
  set(sessionDataAtom, generateSessionData())
}

const dropSnackbar = jest.fn()
/**
 * Returns what the row has to call if the refusal fails after the owner was told.
 */
const onRefuse = jest.fn((_refusal: RefusePayload) => dropSnackbar)
const onPressItem = jest.fn()
const lastRefusal = () => onRefuse.mock.lastCall?.[0]
const undo = () => act(async () => lastRefusal()?.undoRefuse?.())
const confirm = (hasChoices?: boolean) => act(async () => lastRefusal()?.logRefuseConfirm(hasChoices))

/**
 * The two indexes differ, so an event that mixed them up would fail.
 */
const row = (orderId: string) => (
  <OrderSnippetConnected orderId={orderId} orderIndex={2} itemIndex={4} {...{onRefuse, onPressItem}} />
)

let server: ReturnType<typeof holdRefusals>
let events: ReturnType<typeof recordEvents>

beforeEach(() => {
  jest.useFakeTimers()
  // Forgets the calls but keeps the implementations, so `onRefuse` still returns `dropSnackbar`.
  jest.clearAllMocks()
  jest.spyOn(logger, 'error').mockImplementation()
  server = holdRefusals()
  events = recordEvents()
  forgetAccount()
  loadBoard()
})

afterEach(() => server.answerAll())

describe('a quick refusal', () => {
  test('tells the owner at once, collapses a little later, and is confirmed for the board it was made on', async () => {
    // Kept from before the reload below, because the confirmation must name this session and not
    // the newer one.
    const {sessionId} = getDefaultStore().get(sessionDataAtom)
    renderInKit(row('1'))
    await swipe('1')
    expect([server.requests, lastRefusal()?.orderId, rowStateOf('1')]).toEqual([
      ['refuse 1'],
      '1',
      'slid out',
    ])

    // No answer has come yet: on the board time alone collapses the row, unlike on the map.
    await pass(600)
    expect(rowStateOf('1')).toBe('collapsed')

    await server.answer(true)
    loadBoard()
    await confirm()
    expect(events.names()).toEqual(['BoardOrderHide', 'BoardOrderHideConfirm'])
    expect(events.paramsOf('BoardOrderHideConfirm')).toMatchObject([
      {
        order_id: '1',
        board_search_id: sessionId,
        board_order_index: 2,
        board_item_index: 4,
        order__is_chosen: 0,
        score: 5,
      },
    ])
  })

  test('undone before the row has collapsed, stays undone, and the server hears of it after the refusal', async () => {
    renderInKit(row('1'))
    await swipe('1')
    await undo()
    await pass(600)
    // The undo is at once visible in the row, but its request is held back while the refusal is
    // open. Otherwise the server could get the two in the wrong order.
    expect([rowStateOf('1'), server.requests]).toEqual(['in place', ['refuse 1']])

    await server.answer(true)
    expect(server.requests).toEqual(['refuse 1', 'cancel 1'])
    expect(events.names()).toEqual(['BoardOrderHide', 'BoardOrderHideCancel'])
  })

  test('made again after an undo waits for that undo', async () => {
    renderInKit(row('1'))
    await swipe('1')
    await undo()
    await swipe('1')
    await server.answer(true)
    // The second refusal waits in the same way, and goes out after the answer to the undo.
    expect(server.requests).toEqual(['refuse 1', 'cancel 1'])

    await server.answer(true)
    expect(server.requests).toEqual(['refuse 1', 'cancel 1', 'refuse 1'])
  })

  test('whose undo fails is taken back at the next try, or else the order goes again', async () => {
    // Finds a button of the last alert by its text. If there is none nothing happens, and the next
    // expectation fails.
    const answerAlert = (text: string) =>
      act(async () =>
        jest
          .mocked(alert.show)
          .mock.lastCall?.[0].buttons?.find(button => button.text === text)
          ?.onPress?.(),
      )
    renderInKit(row('1'))
    await swipe('1')
    await server.answer(true)
    await undo()
    await server.answer(new Error('Network request failed'))
    // The order stays in place while the alert asks what to do about the failed undo.
    expect([rowStateOf('1'), jest.mocked(alert.show).mock.calls.length]).toEqual(['in place', 1])

    await answerAlert('Ещё раз')
    expect(server.requests).toEqual(['refuse 1', 'cancel 1', 'cancel 1'])
    await pass(6000)
    await server.answer(false)
    // Giving up the undo lets the refusal stand, so the row goes after all.
    await answerAlert('Отмена')
    expect(rowStateOf('1')).toBe('collapsed')
  })

  // Each case ends a refusal that was already undone in the row. The logout runs two steps in an
  // array and returns the last, so that the test awaits the server's answer.
  test.each([
    ['it has failed', () => server.answer(false)],
    ['the specialist has logged out', () => [act(forgetAccount), server.answer(true)].at(-1)],
  ])('is not taken back on the server when %s', async (_name, end) => {
    renderInKit(row('1'))
    await swipe('1')
    await undo()
    await end()
    expect(server.requests).toEqual(['refuse 1'])
    // The undo came first, so there is no snackbar left to drop.
    expect(dropSnackbar).not.toHaveBeenCalled()
  })

  // With a delay of 0 the answer finds the row slid out, with 600 already collapsed. It must come
  // back from either state.
  test.each([
    ['a lost request', new Error('Network request failed'), 0],
    ['an answer without success', false, 600],
  ])('after %s brings the order back and drops the snackbar', async (_name, outcome, delay) => {
    renderInKit(row('1'))
    await swipe('1')
    await pass(delay)
    await server.answer(outcome)
    await pass(600)

    expect(rowStateOf('1')).toBe('in place')
    expect(dropSnackbar).toHaveBeenCalledTimes(1)
    expect(logger.error).toHaveBeenCalledWith(expect.anything(), 'OrderCard. Failed to refuse order.')
  })

  test('whose answer alone was lost holds, and so does its undo', async () => {
    renderInKit(row('1'))
    await swipe('1')
    // Unlike a failed request, a lost answer counts as success: the row stays collapsed, and a
    // lost answer to the undo raises no alert.
    await server.answer(LOST_ANSWER)
    await pass(600)
    expect([rowStateOf('1'), dropSnackbar.mock.calls]).toEqual(['collapsed', []])

    await undo()
    await server.answer(LOST_ANSWER)
    await pass(600)
    expect([rowStateOf('1'), jest.mocked(alert.show).mock.calls]).toEqual(['in place', []])
  })

  test('that fails after the owner has removed the order brings it back too, and is never confirmed', async () => {
    renderInKit(row('1'))
    await swipe('1')
    await pass(5000)
    // Stands for the owner, who takes the order off the board while the request is still open.
    set(hideOrderAtom, '1')
    // The confirmation comes before the answer, so it has to wait for it; the failure below means
    // that it is never sent.
    await confirm()
    await server.answer(false)

    expect([rowStateOf('1'), events.names()]).toEqual(['in place', ['BoardOrderHide']])
  })

  test('stays with its order when the list recycles the row', async () => {
    const {rerender} = renderInKit(row('1'))
    await swipe('1')
    // The same component now shows another order, as in a recycling list. The pending collapse
    // belongs to order 1 and may not touch order 2.
    rerender(row('2'))
    await pass(600)
    expect(rowStateOf('2')).toBe('in place')

    rerender(row('1'))
    // The collapse went on while the row showed another order, so its state is kept by order and
    // not by component.
    expect(rowStateOf('1')).toBe('collapsed')
    await undo()
    expect(rowStateOf('1')).toBe('in place')
  })
})

test('a removed order mounts hidden, until a new board brings it again', () => {
  set(hideOrderAtom, '1')
  renderInKit(row('1'))
  expect(rowStateOf('1')).toBe('collapsed')

  loadBoard()
  expect(rowStateOf('1')).toBe('in place')
})

test('an order that asks for reasons waits behind the form, and goes only when that is submitted', async () => {
  // Called without a result it closes the form unsubmitted; a status of SUBMITTED is what makes
  // the refusal count.
  const closeForm = (result?: {status: string}) =>
    act(() =>
      store.getState().shutters.keForm.onCloseCallback?.({formType: 'REFUSE_ORDER', refId: '3', ...result}),
    )
  renderInKit(row('3'))
  await swipe('3')
  expect(store.getState().shutters.keForm).toMatchObject({
    type: 'REFUSE_ORDER',
    refId: '3',
    fromPage: 'OrdersBoard',
  })

  closeForm()
  // The owner hears nothing of an abandoned form, and the card returns.
  expect([rowStateOf('3'), lastRefusal()]).toEqual(['in place', undefined])
  // Refusals through the form are marked 1 here, quick ones 0.
  expect(events.paramsOf('BoardOrderHideCancel')).toMatchObject([{order__is_chosen: 1}])

  await swipe('3')
  closeForm({status: 'SUBMITTED'})
  await confirm(true)
  // The row itself sends no refusal here, as the list of requests stays empty.
  expect([rowStateOf('3'), server.requests]).toEqual(['collapsed', []])
  // The payload has no `undoRefuse`: a refusal with reasons offers no undo.
  expect(lastRefusal()).toEqual({
    orderId: '3',
    isRefuseWithChoices: true,
    logRefuseConfirm: expect.any(Function),
  })
  expect(events.paramsOf('BoardOrderHideConfirm')).toMatchObject([{order__is_chosen: 1}])
})

test('an answered order slides away without a refusal once the board is in focus', async () => {
  renderInKit(row('1'))
  // The bid has a number for the order's id where the row has a string, and the two must still
  // match.
  set(sentBidAtom, {order_id: 1})
  await pass(1000)
  // The answered order waits for as long as the board is out of focus.
  expect(rowStateOf('1')).toBe('in place')

  set(isBoardFocusedAtom, true)
  await pass(200)
  expect([rowStateOf('1'), server.requests, events.names(), lastRefusal()]).toEqual([
    'collapsed',
    [],
    [],
    undefined,
  ])
  // Or a board whose every order is answered would stay empty.
  expect(getDefaultStore().get(hiddenOrderIdListAtom)).toEqual(['1'])
})

test('no row can be swiped while a page loads', async () => {
  renderInKit(row('1'))
  set(isLoadingMoreOrdersAtom, true)
  await swipe('1')
  expect([rowStateOf('1'), server.requests]).toEqual(['in place', []])
})

test('a seen order is reported once in a session, and to the server only if it is fresh', () => {
  // Keeps the tracker from running and records which orders would be passed to it.
  const track = jest.spyOn(viewedSnippetsTracker, 'track').mockImplementation()
  const {rerender} = renderInKit(row('1'))
  // Mounting a row is not a view; that takes `setSnippetSeenAtom`.
  expect(events.names()).toEqual([])

  set(setSnippetSeenAtom, '1')
  set(setSnippetSeenAtom, '2')
  // Showing each order again in the recycled row must add no second view.
  rerender(row('2'))
  rerender(row('1'))
  expect(track.mock.calls).toEqual([['1']])
  expect(events.paramsOf('BoardOrderView')).toMatchObject([
    {order_id: '1', order_title: 'Заказ 1', order_badges: ['Срочно'], board_search_orders_found: 3},
    {order_id: '2', order_badges: undefined},
  ])

  loadBoard()
  set(setSnippetSeenAtom, '1')
  // Two views of the first session and one of the new, in which order 1 counts again.
  expect(events.paramsOf('BoardOrderView')).toHaveLength(3)
})

test('a tap opens the order that a recycled row shows now', () => {
  const {sessionId} = getDefaultStore().get(sessionDataAtom)
  // The row is first drawn for order 2, so a handler kept from that render would open the wrong
  // order.
  renderInKit(row('2')).rerender(row('1'))
  fireEvent.click(cardOf('1'))

  expect(events.paramsOf('BoardOrderClick')).toMatchObject([{order_id: '1', board_type: 'new'}])
  expect(onPressItem.mock.lastCall[0]).toMatchObject({
    orderId: '1',
    fromPage: 'board',
    boardType: 'new',
    boardOrderIndex: 2,
    boardItemIndex: 4,
    searchId: sessionId,
    boardAnalyticsData: {score: 5, board_search_id: sessionId},
  })
})

test('a change to one order, its refusal or the load of a further page draws no other row', async () => {
  const onRender = jest.fn()
  renderInKit(
    <>
      {row('1')}
      <Profiler id="other" onRender={onRender}>
        {row('2')}
      </Profiler>
    </>,
  )
  // Drops the render of the mount, so that just later ones count.
  onRender.mockClear()
  set(setOrderSeenAtom, '1')
  await swipe('1')
  await pass(600)
  set(isLoadingMoreOrdersAtom, true)

  // Proves that the refusal did take effect; without this a swipe that did nothing would pass as
  // well.
  expect(rowStateOf('1')).toBe('collapsed')
  expect(onRender).not.toHaveBeenCalled()
})
