import {NavigationAnalyticsType} from '@vandro/analytics/features'
import {useAppSelector} from '@vandro/ke-common/store/hooks'
import {getUnreadMessagesCount} from '~/entities/messenger'
import {Tab, type TabButtonProps} from './Tab'

export const MY_CHATS_LABEL = 'Чаты'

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
