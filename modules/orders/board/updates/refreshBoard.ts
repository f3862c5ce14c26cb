import {watchAccount} from '@vandro/ke-common/account/accountState'
import {checkNetworkConnection} from '@vandro/ke-common/loading/checkNetworkConnection'
import {getDefaultStore} from 'jotai'
import {
  BoardType,
  isHistoryFirstAtom,
  OrdersBoardAnalytics,
  refreshOrdersList,
  selectedFiltersForAnalyticsAtom,
  sessionAnalyticsDataAtom,
  setSearchQueryAtom,
} from '~/entities/ke-orders-entity'

/** The list takes so long to scroll to its top. */
const SCROLL_TO_TOP_MS = 500

export const refreshBoard = () => void refreshOrdersList({checkNetworkConnection})

export function refreshOnPull() {
  reportRefresh('user')
  refreshBoard()
}

/** What the specialist was looking for half an hour ago is forgotten. */
export function refreshAfterAbsence() {
  const {set} = getDefaultStore()
  reportRefresh('auto')
  set(setSearchQueryAtom, {searchQuery: []})
  set(isHistoryFirstAtom, false)
  refreshBoard()
}

/** The new orders must stand first, and come in when the list has arrived at its top. */
export function refreshForNewOrders() {
  const account = watchAccount()
  getDefaultStore().set(isHistoryFirstAtom, false)
  setTimeout(() => account.isCurrent() && refreshBoard(), SCROLL_TO_TOP_MS)
}

function reportRefresh(initiatedBy: 'user' | 'auto') {
  const {get} = getDefaultStore()
  OrdersBoardAnalytics.OrdersBoardSwipeRefresh(
    {...get(sessionAnalyticsDataAtom), initiated_by: initiatedBy, board_type: BoardType.NEW},
    get(selectedFiltersForAnalyticsAtom),
  )
}
