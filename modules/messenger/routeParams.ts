import type {OfferModalParams} from '@vandro/rke-navigation'

interface OrderChatParams {
  orderId: number | string
  chatId?: string
  fromOrder?: boolean
  fromPage?: string
  needOpenModalInChat?: boolean
  isOrderOffer?: boolean
  offerModalParams?: OfferModalParams
  openZelkoStandardOrderOffer?: boolean
  openZelkoStandardPriceTableModal?: boolean
}

declare module '@vandro/rke-navigation/routeParams' {
  interface RouteParams {
    chat: OrderChatParams
    ordersChat: OrderChatParams
    orderSupportChat: OrderChatParams & {chatType?: string; showLoadingIndicator?: boolean}
    supportChat: {
      onGoBack?: () => void
      presetMessageText?: string
      fromPage?: string
      orderId?: string
      call?: string
    }
  }
}
