import {NavigationAnalyticsType} from '@vandro/analytics/features'
import {getCurrentScreen} from '@vandro/ke-common/store/appSlice'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {convertNumberBadgeCountToText} from '@vandro/utils'
import {useAtomValue} from 'jotai'
import {useEffect} from 'react'
import {freshOrdersCountAtom, OrdersBoardAnalytics} from '~/entities/ke-orders-entity'
import {Tab, type TabButtonProps} from './Tab'

const MAX_COUNT = 9

/** Outlives the button, so that drawing it anew reports nothing. */
let reportedCount: number | undefined

const reportCount =
  (count: number): AppThunk =>
  (_dispatch, getState) => {
    if (count === reportedCount) return
    reportedCount = count
    OrdersBoardAnalytics.NewOrdersTabUnreadShow({
      tab_badge_counter: count ? 1 : 0,
      current_page: getCurrentScreen(getState()) ?? '',
    })
  }

export function NewOrdersTab({focused}: TabButtonProps) {
  const count = useAtomValue(freshOrdersCountAtom)
  const dispatch = useAppDispatch()
  useEffect(() => void dispatch(reportCount(count)), [count, dispatch])

  return (
    <Tab
      focused={focused}
      label="Заказы"
      icon="rows"
      iconFocused="rowsSolid"
      badgeValue={convertNumberBadgeCountToText(count, MAX_COUNT)}
      badgeName="newOrders"
      analyticEventName={NavigationAnalyticsType.NEW_ORDERS_OPEN}
      testID="new_orders_tab"
    />
  )
}
