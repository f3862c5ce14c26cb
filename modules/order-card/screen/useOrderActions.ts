/*
 * Builds the handlers for the buttons of an order's screen from its route, the store and the
 * navigation stack. Accepting leads to the bid form, with a top-up first if the server's button
 * asks for one, and declining leads to the refusal form. Handlers that lead to the chat first look
 * at what lies below the card, so as not to stack the same chat twice. Loads and server actions
 * are dispatched without being awaited.
 */
import type {EventParams} from '@vandro/analytics/events/AnalyticsEvent'
import {OWN_LINK_SCHEME} from '@vandro/ke-common/release/appLink'
import {MODAL_ACTIONS} from '@vandro/ke-common/store/handleButtonAction'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {setBalanceModal} from '@vandro/ke-common/store/shutters'
import {
  type FromHere,
  NAVIGATION,
  OrderNavigationSource,
  rkeNavigation,
  useGoBackIfCurrent,
  useRkeNavigation,
  useRkeRoute,
} from '@vandro/rke-navigation'
import {useSetAtom} from 'jotai'
import {REFUSE_ORDER_KE_FORM_ID, refuseOrderOnScreenAtom} from '~/entities/ke-orders-entity'
import {
  BidType,
  createBidSlideSelector,
  loadOrder,
  type OrderActionButton,
  orderAction,
} from '~/entities/order'
import {openOrderForm} from '../openOrderForm'
import {isOverOwnChat} from './isOverOwnChat'

/** What the buttons of an order's screen do. */
export function useOrderActions(analyticsExtraData?: EventParams) {
  const dispatch = useAppDispatch()
  const navigation = useRkeNavigation()
  const goBack = useGoBackIfCurrent()
  const {key, params} = useRkeRoute<'orderDetailsScreen'>()
  const {orderId, boardType, fromPage, actionResponseCallbacks} = params
  const markAsRefused = useSetAtom(refuseOrderOnScreenAtom)

  // Follows both a top-up and a sent bid, as either can change what the card shows.
  const reload = () => void dispatch(loadOrder(orderId, true, true))
  // A function, because the stack has to be read at the moment of the press: it may have changed
  // since the last render.
  const isChatBelow = () => isOverOwnChat(navigation.getState().routes, key, orderId)
  const openChat = (source?: string) =>
    rkeNavigation.goTo(NAVIGATION.Chat, {orderId, fromOrder: true, fromPage: source})

  // The slide is read only now: a top-up in between reloads the order, and with it the price.
  const openBidForm = (button: OrderActionButton) =>
    dispatch((_, getState) =>
      dispatch(
        orderAction(orderId, button, actionResponseCallbacks, {
          bidType: BidType.ZAYAVKA,
          analyticsExtraData: {...analyticsExtraData, boardType, fromPage},
          cachedBidSlide: createBidSlideSelector(orderId, BidType.ZAYAVKA)(getState()),
        }),
      ),
    )

  function accept(button: OrderActionButton) {
    // Any other action type goes straight to the bid form.
    if (button.action?.type !== MODAL_ACTIONS.OPEN_BALANCE) return void openBidForm(button)
    // The order of the callbacks matters: the payment's success starts the reload, and closing the
    // success message opens the bid form, which then reads the slide from the store.
    dispatch(
      setBalanceModal({
        isVisible: true,
        orderId,
        header: 'Чтобы откликнуться, пополните баланс',
        returnUrl: `${OWN_LINK_SCHEME}://&sub1=order&sub2=${orderId}&fromWhichScreen=${OrderNavigationSource.FROM_BALANCE_DEEPLINK}&`,
        onSuccess: reload,
        closePaymentSuccessModalAction: {label: 'К отклику', onClose: () => void openBidForm(button)},
      }),
    )
  }

  function openRefuseForm() {
    // Taken before the form opens, so that the later move to the list starts from the card and not
    // from the form above it.
    const fromCard = rkeNavigation.fromHere()
    dispatch(
      openOrderForm(REFUSE_ORDER_KE_FORM_ID, orderId, () => {
        // The mark is set before the move, so the list already knows of the refusal when it comes
        // into view.
        markAsRefused(orderId)
        fromCard.goTo(NAVIGATION.OrdersList)
      }),
    )
  }

  return {
    accept,
    openRefuseForm,
    /** The bar refuses only by the server's form. */
    decline(button: OrderActionButton) {
      // Any other action type is ignored, and the press does nothing.
      if (button.action?.type === MODAL_ACTIONS.OPEN_KE_FORM) openRefuseForm()
    },
    sendAction: (button: OrderActionButton) => void dispatch(orderAction(orderId, button)),
    // With the order's own chat right below, going back uncovers it, and the source is not used;
    // otherwise a chat is opened with the source as its page.
    navigateToChat: (source?: string) => (isChatBelow() ? goBack() : openChat(source)),
    /** A sent bid closes the card by itself: going back once more would close the chat below it too. */
    afterBidFromCard(fromCard: FromHere) {
      reload()
      // The starting point comes from the caller, because the card may no longer be the current
      // screen by now.
      if (!isChatBelow()) fromCard.goTo(NAVIGATION.Chat, {orderId, fromOrder: true})
    },
  }
}
