import type {OfferModalParams} from '@vandro/rke-navigation'

export interface OrderChatParams {
  orderId: number | string
  /** Links name it, but the route decides which of the order's chats is shown. */
  chatId?: string
  chatType?: string
  showLoadingIndicator?: boolean
  /** The back button then counts no unread messages. */
  fromOrder?: boolean
  fromPage?: string
  /** Shows a newcomer how many bids are left. */
  needOpenModalInChat?: boolean
  /** A bid has just been sent, and the work conditions are still to be filled in. */
  isOrderOffer?: boolean
  offerModalParams?: OfferModalParams
  openZelkoStandardOrderOffer?: boolean
  openZelkoStandardPriceTableModal?: boolean
}

declare module '@vandro/rke-navigation/routeParams' {
  interface RouteParams {
    chat: OrderChatParams
    ordersChat: OrderChatParams
    orderSupportChat: OrderChatParams
    supportChat: {
      onGoBack?: () => void
      presetMessageText?: string
      fromPage?: string
      orderId?: string
      /** Comes with some links. No screen reads it. */
      call?: string
    }
  }
}
