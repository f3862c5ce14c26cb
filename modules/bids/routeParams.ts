import type {BoardType} from '~/entities/ke-orders-entity'
import type {BidSlide, BidType} from '~/entities/order'
import type {BidTemplate} from './templates/mobileMethods'

/** Added to every event of a form: where the order was found. */
export type AnalyticsExtraData = {fromPage?: string; boardType?: BoardType} & Record<string, unknown>

declare module '@vandro/rke-navigation/routeParams' {
  interface RouteParams {
    bidOrderScreen: {
      orderId: string
      bidType?: BidType
      /** The slide as the card showed its price, which is used in place of the reloaded order's. */
      cachedBidSlide?: BidSlide
      analyticsExtraData?: AnalyticsExtraData
      actionCallbacks?: {onBidSuccess?: () => void}
      /** No form shows it. */
      formTitle?: string

      // Chosen on the page before a bid that is paid per contact
      cardId?: string | number
      paymentMethodType?: string
    }
    bidOrderScreenForChat: {orderId: string | number; bidType?: BidType}
    orderPpkForm: {orderId: string; bidType: BidType; title?: string; analyticsExtraData?: AnalyticsExtraData}
    orderBidTemplatesScreen: {orderId?: string; initialTemplateId?: string}
    orderBidTemplateCreateOrEditScreen: {orderId?: string; template?: BidTemplate}
  }
}
