import {NavigationAnalyticsType} from '@vandro/analytics/features'
import {convertNumberBadgeCountToText} from '@vandro/utils'
import {useAtomValue} from 'jotai'
import {freshOrdersCountAtom} from '~/entities/ke-orders-entity/board/freshOrdersAtoms'
import {Tab, type TabButtonProps} from './Tab'

const MAX_COUNT = 9

export function NewOrdersTab({focused}: TabButtonProps) {
  const count = useAtomValue(freshOrdersCountAtom)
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
