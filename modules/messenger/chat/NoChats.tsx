import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {PageSource} from '~/entities/ke-orders-entity'
import {MessengersEmptyState} from '../list/MessengersEmptyState'
import {NavigationOptionsSetter} from './header/NavigationOptionsSetter'

/** Where a link or a push leads for an order without such a chat. One that is opened meanwhile takes its place. */
export function NoChats({orderId}: {orderId: string}) {
  return (
    <>
      <NavigationOptionsSetter isSafeDeal={false} />
      <MessengersEmptyState
        title="Чата пока нет"
        description="По этому заказу он ещё не открыт"
        buttonText="Открыть заказ"
        onPress={() => rkeNavigation.goTo(NAVIGATION.OrderDetails, {orderId, fromPage: PageSource.CHAT})}
      />
    </>
  )
}
