/*
 * Checks a row of the map's list, and the toggle between list and map, through what they draw,
 * request and report. The rows read the default jotai store, which outlives a test, so the orders,
 * the list and the session are set afresh before each one. Refusals go to a fake server that holds
 * a request until the test answers it, which lets a test look at the row in between.
 */
import {act, fireEvent, screen} from '@testing-library/react'
import {recordEvents} from '@vandro/analytics/testing/recordEvents'
import {forgetAccount} from '@vandro/ke-common/account/accountState'
import {logger} from '@vandro/ke-logger'
import {getDefaultStore} from 'jotai'
import type {ComponentProps} from 'react'
import {
  byIdAtom,
  generateSessionData,
  hideMapOrderAtom,
  isHistoryFirstAtom,
  mapSessionDataAtom,
  setOrdersMapAtom,
} from '~/entities/ke-orders-entity'
import {fakeSnippet} from '~/entities/ke-orders-entity/testing/fakeSnippet'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import type {RefusePayload} from '../snippet/refusal/RefusePayload'
import {holdRefusals} from '../testing/holdRefusals'
import {cardOf, rowStateOf, swipe} from '../testing/rowGestures'
import {BoardMapNavigationToggle} from './BoardMapNavigationToggle'
import {MapSnippet} from './MapSnippet'

const atoms = getDefaultStore()
/**
 * The unused parameter gives the mock its type, so that `mock.lastCall` holds a RefusePayload.
 */
const onRefuse = jest.fn((_refusal: RefusePayload) => {})
const onPressItem = jest.fn()

/**
 * The given props come last and override the defaults. The index 2 counts from 0, so the events
 * below carry the place 3.
 */
const show = (props?: Partial<ComponentProps<typeof MapSnippet>>) =>
  renderInKit(
    <MapSnippet
      orderId="1"
      snippetIndex={2}
      isSheetOpened
      paginationLoading={false}
      {...{onRefuse, onPressItem}}
      {...props}
    />,
  )

let server: ReturnType<typeof holdRefusals>
let events: ReturnType<typeof recordEvents>

beforeEach(() => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  server = holdRefusals()
  events = recordEvents()
  forgetAccount()
  const byId = {1: fakeSnippet('1')}
  atoms.set(byIdAtom, byId)
  // The row finds its order by id and needs no position list. The total of 8 has nothing to do
  // with the one order here and comes back as `board_search_orders_found`.
  atoms.set(setOrdersMapAtom, {byId, secondaryById: {}, positionList: [], totalCount: 8})
  atoms.set(mapSessionDataAtom, generateSessionData(undefined, 'кран'))
})

// Answers what a test has left open, so that no refusal hangs over into the next test.
afterEach(() => server.answerAll())

test('a quick refusal waits for the server, and can then be undone', async () => {
  // Turned on to show that the map ignores it: its hide event still has 0 for
  // `board_with_history_first`.
  atoms.set(isHistoryFirstAtom, true)
  show()
  await swipe('1')
  // While the request is open the card is away but its row keeps its height, and the owner knows
  // nothing yet.
  expect([rowStateOf('1'), onRefuse.mock.calls]).toEqual(['slid out', []])

  await server.answer(true)
  expect(rowStateOf('1')).toBe('collapsed')

  await act(async () => onRefuse.mock.lastCall?.[0].undoRefuse?.())
  expect([rowStateOf('1'), server.requests]).toEqual(['in place', ['refuse 1', 'cancel 1']])
  expect(events.names()).toEqual(['BoardOrderHide', 'BoardOrderHideCancel'])
  expect(events.paramsOf('BoardOrderHide')[0]).toMatchObject({
    board_type: 'map',
    board_order_index: 3,
    board_item_index: 3,
    board_search_query: 'кран',
    board_with_history_first: 0,
    board_search_orders_found: 8,
  })
})

test('after a failed refusal the order is back in its place, without a snackbar', async () => {
  const logError = jest.spyOn(logger, 'error').mockImplementation()
  show()
  await swipe('1')
  await server.answer(new Error('Network request failed'))

  // The owner shows the snackbar, so a failure must restore the row without calling it.
  expect([rowStateOf('1'), onRefuse.mock.calls]).toEqual(['in place', []])
  expect(logError).toHaveBeenCalledWith(expect.anything(), 'Failed to refuse order.')
})

// Each case breaks one of the two conditions for a swipe and leaves the other fulfilled.
test.each([{isSheetOpened: false}, {paginationLoading: true}])('no swipe with %j', async props => {
  show(props)
  await swipe('1')
  expect([rowStateOf('1'), server.requests]).toEqual(['in place', []])
})

test('an order that was removed from the map mounts hidden', () => {
  atoms.set(hideMapOrderAtom, '1')
  show()
  expect(rowStateOf('1')).toBe('collapsed')
})

test('a tap opens the order and fades it on the board too', () => {
  show()
  fireEvent.click(cardOf('1'))

  expect(atoms.get(byIdAtom)[1]?.isViewed).toBe(true)
  expect(onPressItem.mock.lastCall[0]).toMatchObject({
    boardType: 'map',
    boardOrderIndex: 3,
    searchId: atoms.get(mapSessionDataAtom).sessionId,
  })
  // An array must match in length too, so this also proves that one tap sends one event.
  expect(events.paramsOf('BoardOrderClick')).toMatchObject([{board_type: 'map', board_item_index: 3}])
})

test.each([
  ['board', 'map', 'BoardMapClick'],
  ['map', 'board', 'BoardBack'],
] as const)('on the %s either segment of the toggle leads to the %s', (state, other, event) => {
  const opened: string[] = []
  renderInKit(
    <BoardMapNavigationToggle
      state={state}
      navigateToMap={() => opened.push('map')}
      navigateToBoard={() => opened.push('board')}
    />,
  )
  // The segment that is already active is pressed as well, hence two openings and two events.
  for (const label of ['Список', 'Карта']) fireEvent.click(screen.getByText(label))

  expect(opened).toEqual([other, other])
  expect(events.names()).toEqual([event, event])
})
