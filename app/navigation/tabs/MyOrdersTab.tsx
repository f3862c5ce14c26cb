import {NavigationAnalyticsType} from '@vandro/analytics/features'
import {MY_CHATS_LABEL} from '@vandro/ke-common/constants/appConstants'
import {useAppSelector} from '@vandro/ke-common/store/hooks'
import {getUnreadMessagesCount} from '~/entities/messenger'
import {Tab, type TabButtonProps} from './Tab'

export function MyOrdersTab({focused}: TabButtonProps) {
  const unreadCount = useAppSelector(getUnreadMessagesCount)
  return (
    <Tab
      focused={focused}
      label={MY_CHATS_LABEL}
      icon="messageDots"
      iconFocused="messageDotsSolid"
      badgeValue={String(unreadCount)}
      badgeName="myOrders"
      analyticEventName={NavigationAnalyticsType.MY_ORDERS_OPEN}
      testID="my_orders_tab"
    />
  )
}
