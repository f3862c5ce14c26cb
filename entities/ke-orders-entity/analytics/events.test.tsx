/*
 * Checks the parameters that reach `sendEvent` when the board opens and when the map is updated,
 * and how the map's session parameters are put together. The tests write to jotai's default store,
 * which the hooks read too because they are rendered without a provider. A spy on the prototype of
 * `EventCreator` records what is sent, whichever object sends it.
 */
import {act, renderHook} from '@testing-library/react'
import {EventCreator} from '@vandro/analytics/events'
import {forgetAccount} from '@vandro/ke-common/account/accountState'
import {getDefaultStore} from 'jotai'
import {setOrdersBoardAtom} from '../board/pageAtoms'
import {isBoardFocusedAtom, isLoadingOrdersAtom} from '../board/screenAtoms'
import {NO_SELECTION} from '../filters/FilterSelectedValues'
import {setSearchQueryAtom} from '../query/searchQueryAtoms'
import {generateSessionData} from '../session/SearchSession'
import {mapSessionDataAtom, sessionDataAtom} from '../session/sessionAtoms'
import {fakePage} from '../testing/fakePage'
import {getPlacemarksAnalyticsData} from './mapParams'
import {OrdersMapAnalytics} from './OrdersMapAnalytics'
import {useBoardOpenAnalytics} from './useBoardOpenAnalytics'
import {useSessionAnalyticsData} from './useSessionAnalyticsData'

const atoms = getDefaultStore()
const sendEvent = jest.spyOn(EventCreator.prototype, 'sendEvent')
/**
 * The parameters of the recorded calls, in the order of sending.
 */
const sentParams = () => sendEvent.mock.calls.map(([{params}]) => params)
/**
 * A price with a lower bound alone, which the events carry as `filter_p_from`.
 */
const PRICED = {...NO_SELECTION, rangeFilters: {price: {fromValue: '100', toValue: ''}}}

// The store and the spy are shared by the whole file, so the calls of one test would otherwise be
// counted in the next.
beforeEach(() => {
  forgetAccount()
  sendEvent.mockClear()
})

test('each session is reported once, when it is loaded and the board is in front; also one from start-up', () => {
  const [first, second] = [generateSessionData(PRICED), generateSessionData()]
  atoms.set(setSearchQueryAtom, {searchQuery: [{id: '7', title: 'Маляр', type: 'PSERVICE'}]})
  atoms.set(setOrdersBoardAtom, fakePage([], {totalCount: 42, analytics: {extra: {board_type: 'test'}}}))
  atoms.set(sessionDataAtom, first)
  renderHook(() => useBoardOpenAnalytics('push', 'new_order'))
  // The session is already there, but the board isn't in front yet, so the shown id is empty and
  // the effect returns early.
  expect(sentParams()).toEqual([])

  // Coming back to the front shows the first id again, but it equals the one already reported, so
  // nothing more is sent.
  for (const isFocused of [true, false, true]) act(() => atoms.set(isBoardFocusedAtom, isFocused))
  // Loading has to start before the session changes; otherwise the second id would be shown, and
  // reported, at once.
  act(() => atoms.set(isLoadingOrdersAtom, true))
  act(() => atoms.set(sessionDataAtom, second))
  // `board_type` is 'test' and not 'new' because the board's extras are merged last.
  expect(sentParams()).toEqual([
    {
      board_with_filter: 1,
      board_search_query: 'Маляр',
      board_search_used: 1,
      board_search_query_entities: '{"pservice":"7"}',
      board_with_history_first: 0,
      board_search_id: first.sessionId,
      board_search_dt: first.sessionDate,
      board_type: 'test',
      board_search_orders_found: 42,
      from_page: 'push',
      msg_type: 'new_order',
      filter_p_from: '100',
    },
  ])

  // The end of loading takes the shown id from empty to the second session's, which runs the
  // effect again.
  act(() => atoms.set(isLoadingOrdersAtom, false))
  expect(sentParams().map(params => params?.board_search_id)).toEqual([first.sessionId, second.sessionId])
})

test("for the map only the id and the date are its own session's", () => {
  atoms.set(sessionDataAtom, generateSessionData(PRICED))

  // The filter flag comes from the board's session set above, while the id is read from the map's.
  expect(renderHook(() => useSessionAnalyticsData(true)).result.current).toMatchObject({
    board_with_filter: 1,
    board_search_id: atoms.get(mapSessionDataAtom).sessionId,
  })
})

// One pin and clusters of 10 and 5 make 16 orders, though only three marks are drawn. The bounds
// go as latitude and longitude, the north-east corner first.
test('an update of the map tells its bounds and counts the orders inside clusters', () => {
  const coordinates = {lat: 55, lon: 37}
  const pins = [{key: '1', coordinates}]
  const clusters = [10, 5].map(count => ({key: `c${count}`, count, coordinates}))
  OrdersMapAnalytics.OrdersMapUpdated({
    sessionData: generateSessionData(PRICED),
    mapBoundaries: {northEast: {lat: 55.9, lon: 37.9}, southWest: {lat: 55.5, lon: 37.2}},
    ...getPlacemarksAnalyticsData({pins, clusters}),
  })

  expect(sentParams()).toMatchObject([
    {
      board_type: 'map',
      board_search_query: '',
      board_search_used: 0,
      filter_p_from: '100',
      boundaries: '[55.9,37.9,55.5,37.2]',
      map_orders_cnt: ['16'],
      clusters_cnt: 2,
      pins_cnt: 1,
    },
  ])
})
