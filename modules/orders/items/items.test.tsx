/*
 * Checks the blocks that stand among the board's orders: the divider, the carousel and the two
 * premium blocks. Components are rendered for real, with board and session data written to the
 * default jotai store, and the tests look at three results: the text drawn, the calls to `onPress`
 * and the analytics events recorded. The setup before each test renews the timers, the event
 * record and the fake observer, while the store itself is shared by all tests.
 */
import {act, fireEvent, screen} from '@testing-library/react'
import {recordEvents} from '@vandro/analytics/testing/recordEvents'
import {StorageService} from '@vandro/ke-common/storage/StorageService'
import {getDefaultStore} from 'jotai'
import {
  generateSessionData,
  sessionDataAtom,
  setCarouselInViewportAtom,
  setOrdersBoardAtom,
  viewedSnippetsTracker,
} from '~/entities/ke-orders-entity'
import {fakePage} from '~/entities/ke-orders-entity/testing/fakePage'
import {fakeSnippet} from '~/entities/ke-orders-entity/testing/fakeSnippet'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {cardOf, pass} from '../testing/rowGestures'
import {OrdersCarousel} from './carousel/OrdersCarousel'
import {Divider} from './divider/Divider'
import {PremiumRepeatPointOrders} from './premium/PremiumRepeatPointOrders'
import {SubscriptionEntryPointOrders} from './premium/SubscriptionEntryPointOrders'

const atoms = getDefaultStore()
const onPress = jest.fn()
let events: ReturnType<typeof recordEvents>
/**
 * Set by the fake observer's constructor, so it speaks for the observer created last and can be
 * called only after a render that creates one.
 */
let comeIntoSight: () => void

beforeEach(() => {
  jest.useFakeTimers()
  onPress.mockClear()
  events = recordEvents()
  // Takes the place of the browser's observer, so a test decides when a block is seen. It offers
  // only `observe` and `disconnect`; a component that calls another method would fail here.
  window.IntersectionObserver = class {
    constructor(tell: (entries: object[]) => void) {
      comeIntoSight = () => tell([{isIntersecting: true}])
    }
    observe() {}
    disconnect() {}
  } as unknown as typeof IntersectionObserver
})

describe('the divider', () => {
  // No title is given, so the default one is drawn and the event's `text` is undefined.
  const show = (actionType: string) =>
    renderInKit(<Divider button={{label: 'На карту', actionType}} itemIndex={9} onPressItem={onPress} />)

  test.each([
    ['OPEN_MAP', {}],
    ['OPEN_MAP_2R', {zoomToDoubleR: true}],
  ])('with %s opens the map with %j', (actionType, params) => {
    show(actionType)
    fireEvent.click(screen.getByText('На карту'))
    expect(onPress.mock.calls).toEqual([[params]])
    expect(events.paramsOf('BoardNotificationClick')).toMatchObject([
      {text: undefined, button: 'На карту', board_item_index: 9},
    ])
  })

  test('has no button for another action', () => {
    // The action differs from a known one only in case. Comparing the whole text proves both that
    // the button is absent and that the default title is there.
    expect(show('open_map').container.textContent).toBe('Вы посмотрели все\u00a0новые заказы')
  })
})

describe('the carousel', () => {
  // The board must be in the store before the strip renders. Each call also starts a new session,
  // so views reported by an earlier test do not silence this one. The orders are fresh because
  // only fresh ones reach `viewedSnippetsTracker`.
  function show(...ids: string[]) {
    const snippets = ids.map(id => fakeSnippet(id, {isFresh: true}))
    atoms.set(setOrdersBoardAtom, fakePage([{id: 'c', type: 'CAROUSEL', snippets}]))
    atoms.set(sessionDataAtom, generateSessionData())
    return renderInKit(<OrdersCarousel carouselId="c" groupItemIndex={6} onPressItem={onPress} />)
  }
  // Stands in for the board, which sets this flag as the carousel scrolls in and out of view.
  const setInView = (state: boolean) =>
    act(() => atoms.set(setCarouselInViewportAtom, {carouselId: 'c', state}))

  test('without an order that has an id draws nothing', () => {
    expect(show('').container.textContent).toBe('')
  })

  test('reports its first order when it comes into view, once in a session', () => {
    // Mocked so that the test sees which ids are tracked without running the real tracker.
    const track = jest.spyOn(viewedSnippetsTracker, 'track').mockImplementation()
    show('', '1', '2')
    // Being mounted is not enough: nothing may be reported while the carousel is out of view.
    expect(events.names()).toEqual([])

    // The second `true` runs the effect again, but the cell's key is already known in this
    // session, so one view is all that is expected.
    for (const state of [true, false, true]) setInView(state)
    expect(track.mock.calls).toEqual([['1']])
    // `OrderPreviewShown` is recorded under this name. The order without an id counts neither for
    // the index, which is 1, nor for the number found, which is 2.
    expect(events.paramsOf('BoardOrderView')).toMatchObject([
      {order_id: '1', board_order_index: 1, board_item_index: 6, board_search_orders_found: 2},
    ])
  })

  test('opens a tapped order', () => {
    show('1', '2')
    fireEvent.click(cardOf('2'))
    expect(events.paramsOf('BoardOrderClick')).toMatchObject([{order_id: '2', board_type: 'carousel'}])
    // Indexes come from the cell: 2 is the order's place in the strip, 6 the strip's place on the
    // board.
    expect(onPress.mock.calls).toMatchObject([
      [
        {
          orderId: '2',
          boardType: 'carousel',
          boardOrderIndex: 2,
          boardItemIndex: 6,
          boardAnalyticsData: {score: 0},
        },
      ],
    ])
  })
})

test('the premium block reports its first showing and its tap', () => {
  const data = {button: 'Подключить', spec_ids: [4], with_diamond: false}
  renderInKit(<SubscriptionEntryPointOrders data={data} fromPage="board" onPress={onPress} />)
  comeIntoSight()
  // Comes into sight a second time on purpose; the single `PremiumBlockShow` below proves that the
  // repeat is not reported.
  comeIntoSight()
  fireEvent.click(screen.getByText('Подключить'))

  expect(events.paramsOf('PremiumBlockShow')).toEqual([{premium_block_type: 'board'}])
  expect(events.paramsOf('PremiumBlockClick')).toEqual([{from_page: 'board'}])
  expect(onPress.mock.calls).toEqual([[[4], 'board']])
})

test('the premium reminder waits for the store, and never comes back after a tap', async () => {
  // A map plays the storage and outlives both renders, so what the tap writes is there for the
  // second one to read.
  const stored = new Map<string, unknown>()
  jest.spyOn(StorageService, 'get').mockImplementation(async key => stored.get(key))
  jest.spyOn(StorageService, 'set').mockImplementation(async (key, value) => void stored.set(key, value))
  const show = () => renderInKit(<PremiumRepeatPointOrders title="Продлите" onPress={onPress} />)

  show()
  // The stored answer arrives asynchronously, so nothing may be drawn before it, or a dismissed
  // reminder would flash up.
  expect(screen.queryByText('Продлите')).toBeNull()
  await pass(0)
  fireEvent.click(screen.getByText('Продлите'))
  expect(onPress.mock.calls).toEqual([['board_repeat']])

  show()
  await pass(0)
  // The query covers the whole document, so it would also find the first reminder if that were
  // still drawn after its tap.
  expect(screen.queryByText('Продлите')).toBeNull()
})
