import {NavigationAnalyticsType} from '@vandro/analytics/features'
import {Tab, type TabButtonProps} from './Tab'

export const MY_CHATS_LABEL = 'Чаты'

export function MyOrdersTab({focused}: TabButtonProps) {
  return (
    <Tab
      focused={focused}
      label={MY_CHATS_LABEL}
      icon="messageDots"
      iconFocused="messageDotsSolid"
      badgeName="myOrders"
      analyticEventName={NavigationAnalyticsType.MY_ORDERS_OPEN}
      testID="my_orders_tab"
    />
  )
}
