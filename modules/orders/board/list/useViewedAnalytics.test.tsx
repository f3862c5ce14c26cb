import {act, renderHook} from '@testing-library/react'
import {recordEvents} from '@vandro/analytics/testing/recordEvents'
import {forgetAccount} from '@vandro/ke-common/account/accountState'
import {StorageService} from '@vandro/ke-common/storage/StorageService'
import {getDefaultStore} from 'jotai'
import {
  boardItemsPositionListAtom,
  byIdAtom,
  convertOrdersDataToFlatList,
  createCarouselByIdAtom,
  generateSessionData,
  isBoardFocusedAtom,
  ordersBoardSecondaryItemsByIdAtom,
  sessionDataAtom,
  setOrdersBoardAtom,
} from '~/entities/ke-orders-entity'
import {fakePage} from '~/entities/ke-orders-entity/testing/fakePage'
import {fakeSnippet} from '~/entities/ke-orders-entity/testing/fakeSnippet'
import {useViewedAnalytics} from './useViewedAnalytics'

const PAGE = fakePage([
  fakeSnippet('1'),
  {id: 'divider', type: 'DIVIDER', title: 'Это все', button: {label: 'На карту'}},
  {id: 'survey', type: 'SURVEY', surveyKey: 'ORDERS_QUALITY'},
  {id: 'premium', type: 'PREMIUM_BLOCK'},
  {id: 'carousel', type: 'CAROUSEL', snippets: [fakeSnippet('2')]},
  {id: 'lower', type: 'CAROUSEL', snippets: [fakeSnippet('3')]},
])

const atoms = getDefaultStore()
const store = jest.spyOn(StorageService, 'set').mockResolvedValue()
const startSession = () => act(() => atoms.set(sessionDataAtom, generateSessionData()))

function mountList(rowHeight = 100) {
  const getLayout = () => ({x: 0, y: 0, width: 400, height: rowHeight})
  const listRef = {current: {getLayout, recomputeViewableItems() {}, recordInteraction() {}}}
  const {result} = renderHook(() => useViewedAnalytics(listRef))
  const tokens = convertOrdersDataToFlatList({
    boardItemsPositionList: atoms.get(boardItemsPositionListAtom),
    secondaryItemsMap: atoms.get(ordersBoardSecondaryItemsByIdAtom),
  }).map((item, index) => ({item, index, key: item.key, isViewable: true, timestamp: 0}))

  return {
    viewabilityConfig: result.current.viewabilityConfig,
    scrollIn: () =>
      act(() => result.current.onViewableItemsChanged({viewableItems: tokens, changed: tokens})),
    /** The upper rows, or all. */
    scrollOut(count = tokens.length) {
      const changed = tokens.slice(0, count).map(token => ({...token, isViewable: false}))
      act(() => result.current.onViewableItemsChanged({viewableItems: tokens.slice(count), changed}))
    },
  }
}

let events: ReturnType<typeof recordEvents>

beforeEach(() => {
  forgetAccount()
  atoms.set(setOrdersBoardAtom, PAGE)
  atoms.set(isBoardFocusedAtom, true)
  startSession()
  events = recordEvents()
  store.mockClear()
})

test('a divider and a survey are reported once in a session, a premium block each time', () => {
  const list = mountList()
  list.scrollIn()
  list.scrollOut()
  list.scrollIn()
  expect(events.names()).toEqual([
    'BoardNotificationShow',
    'FeedbackFormShown',
    'PremiumBlockShow',
    'PremiumBlockShow',
  ])
  expect(events.paramsOf('BoardNotificationShow')).toMatchObject([
    {board_item_index: 2, text: 'Это все', button: 'На карту', board_notification_type: 'unseen_orders_end'},
  ])
  expect(store.mock.calls).toEqual([['ORDERS_QUALITY', expect.any(Number)]])

  startSession()
  list.scrollIn()
  expect(events.paramsOf('BoardNotificationShow')).toHaveLength(2)
})

test('orders and carousels learn that they are in sight, and later rows must stay half a second', () => {
  const list = mountList()
  const carouselsInSight = () =>
    ['carousel', 'lower'].filter(id => atoms.get(createCarouselByIdAtom(id))?.inViewport)
  list.scrollIn()
  expect(atoms.get(byIdAtom)[1]?.isSnippetViewed).toBe(true)
  expect(carouselsInSight()).toEqual(['carousel', 'lower'])
  expect(list.viewabilityConfig.minimumViewTime).toBe(500)

  list.scrollOut(5)
  expect(carouselsInSight()).toEqual(['lower'])
  list.scrollOut()
  expect(carouselsInSight()).toEqual([])
})

test.each([
  ['under another screen', false, 100],
  ['that draw nothing', true, 0],
])('rows %s are not reported, and pause no survey', (_which, isFocused, rowHeight) => {
  atoms.set(isBoardFocusedAtom, isFocused)
  mountList(rowHeight).scrollIn()
  expect(events.names()).toEqual([])
  expect(store).not.toHaveBeenCalled()
  expect(atoms.get(byIdAtom)[1]?.isSnippetViewed).toBeUndefined()
})
