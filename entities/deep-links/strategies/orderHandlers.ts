import {JsonStorage} from '@vandro/ke-common/storage/JsonStorage'
import {PROFILE_KEY} from '@vandro/ke-common/storage/storageKeys'
import {setKeForm} from '@vandro/ke-common/store/shutters'
import {DeepLinkKind, NAVIGATION, OrderNavigationSource, rkeNavigation} from '@vandro/rke-navigation'
import {PageSource} from '~/entities/ke-orders-entity'
import {getChatType, isChatTypeOrderSupportChat} from '~/entities/messenger'
import {reloadUnlessLoading} from '~/entities/order'
import type {OfferRequest} from '../DeepLinkType'
import type {PageHandler} from './DeepLinkHandlingStrategy'
import {getCurrentScreen, openOrAskFor} from './openScreens'

const {goTo} = rkeNavigation

const offerModalOf = ({
  openOfferModal,
  offerModalSource,
  orderId,
}: OfferRequest & {orderId?: number | string}) =>
  openOfferModal && {offerModalParams: {orderId: String(orderId), source: offerModalSource}}

export const handleOrderDeepLink: PageHandler<'order'> = async (link, {dispatch}) => {
  const [storedProfile, current] = await Promise.all([JsonStorage.getItem(PROFILE_KEY), getCurrentScreen()])
  const orderId = String(link.orderId)

  // A payment page comes back with this link, and the order is already beneath it.
  const isAfterPayment = link.fromWhichScreen === OrderNavigationSource.FROM_BALANCE_DEEPLINK
  if (isAfterPayment && current?.name === NAVIGATION.WebView) return rkeNavigation.back()

  // A card that is open already doesn't get the review's form. The link may tell of something that is new on it.
  if (current?.name === NAVIGATION.OrderDetails && String(current.params.orderId) === orderId) {
    dispatch(reloadUnlessLoading({orderId}))
    return current.askFor({
      ...offerModalOf(link),
      ...(link.openZelkoStandardPriceTableModal && {openStandardPriceTableOnMount: true}),
      // From the chats' list it was opened without its buttons. Over a bid form the way on is that form.
      ...(current.params.fromPage !== PageSource.BID_FORM && {shouldHideOrderActions: false}),
    })
  }

  const params = {orderId, fromPage: link.deepLinkOrigin, ...offerModalOf(link)}
  // An invitation opens over the board, for whoever has used the app before.
  if (storedProfile && link.fromWhichScreen === OrderNavigationSource.FROM_INBOX_DEEPLINK) {
    goTo(NAVIGATION.OrdersList, {})
    goTo(NAVIGATION.OrderDetails, {...params, deepLinkKind: DeepLinkKind.VEER})
  } else {
    goTo(NAVIGATION.OrderDetails, params)
  }
  if (link.withReview) dispatch(setKeForm({type: 'client_review', refId: orderId}))
}

export const handleChatDeepLink: PageHandler<'chat'> = (link, {getState}) => {
  const type = getChatType(link.orderId, link.chatId, getState)
  // After a cold start the store knows no chat, and words meant for support must not go to the client.
  const isWithSupport = type ? isChatTypeOrderSupportChat(type) : link.isAdminChat
  return openOrAskFor(
    isWithSupport ? NAVIGATION.OrderSupportChat : NAVIGATION.Chat,
    {orderId: link.orderId, chatId: String(link.chatId)},
    {...offerModalOf(link)},
  )
}

export const handleClientChatDeepLink: PageHandler<'client_chat'> = link =>
  openOrAskFor(
    NAVIGATION.Chat,
    {orderId: link.orderId},
    {
      ...offerModalOf(link),
      ...(link.openZelkoStandardOrderOffer && {openZelkoStandardOrderOffer: true}),
      ...(link.openZelkoStandardPriceTableModal && {openZelkoStandardPriceTableModal: true}),
    },
  )

export const handleOffersHistoryDeeplink: PageHandler<'offers_history'> = link =>
  openOrAskFor(
    NAVIGATION.OffersHistoryScreen,
    {},
    {fromDeeplink: true, card_status: link.card_status, ...offerModalOf(link)},
  )
