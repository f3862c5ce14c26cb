import type {OfferModalParams} from '@vandro/rke-navigation'
import type {BoardType} from '~/entities/ke-orders-entity'

declare module '@vandro/rke-navigation/routeParams' {
  interface RouteParams {
    orderDetailsScreen: {
      orderId: string
      /** Hides the accept and decline buttons and the notices about the chat. */
      shouldHideOrderActions?: boolean
      /** False loads nothing and shows what the store holds. */
      shouldReloadOrderOnFocus?: boolean
      onGoBack?: () => void
      onOrderViewed?: () => void
      /** Handed on to the bid form. */
      actionResponseCallbacks?: {onBidSuccess?: () => void}
      offerModalParams?: OfferModalParams
      openStandardPriceTableOnMount?: boolean

      // Where the order was found, for its events
      boardType?: BoardType
      fromPage?: string
      boardAnalyticsData?: Record<string, unknown>
      deepLinkKind?: string
      searchId?: string
      searchDate?: number
      boardWithFilter?: boolean
      boardOrderIndex?: number
      boardItemIndex?: number
    }
  }
}
