/*
 * Chooses where an order's support button leads, or draws none. A support chat inside this order's
 * messenger comes first; without one, an order with isLidgen set gets general support, and any
 * other order gets no button.
 */
import {CONTAINER_TYPE_MSNGR_ADMIN_PREP} from '@vandro/ke-common/constants/appConstants'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {setKeForm} from '@vandro/ke-common/store/shutters'
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {getChatOfType, getMessengerOrderTitle, type Messenger} from '~/entities/messenger'
import {SupportFab} from '~/entities/support'

/** Leads to the order's own chat with support. An order from lead generation may have none, and gets the general one. */
export function OrderSupportButton({orderId, messenger}: {orderId: number | string; messenger: Messenger}) {
  const dispatch = useAppDispatch()
  const {order} = messenger
  if (!order) return null

  if (getChatOfType(CONTAINER_TYPE_MSNGR_ADMIN_PREP, messenger)) {
    const openChat = () =>
      rkeNavigation.goTo(NAVIGATION.OrderSupportChat, {orderId, showLoadingIndicator: false})
    return <SupportFab orderId={orderId} shouldShowBadge onPress={openChat} />
  }
  if (!order.isLidgen) return null

  // An empty title is dropped together with its space, so order 77 without a title gives just
  // "77".
  const subject = [orderId, getMessengerOrderTitle(order)].filter(Boolean).join(' ')
  // SupportFab passes the flag on a press. When it is true the form opens and the preset text is
  // not used; otherwise the chat opens with the order already named in the message.
  function openGeneralSupport(isFaqAvailable: boolean) {
    if (isFaqAvailable) return void dispatch(setKeForm({type: 'SUPPORT_PRIORITY', refId: String(orderId)}))
    rkeNavigation.goTo(NAVIGATION.SupportChat, {
      presetMessageText: `Здравствуйте! У меня вопрос по заказу ${subject}. `,
      orderId: String(orderId),
    })
  }
  return <SupportFab orderId={orderId} shouldShowBadge={false} onPress={openGeneralSupport} />
}
