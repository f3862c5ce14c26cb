/*
 * Tells the navigation types what the history screen may be given, and that both payout sheets
 * take no parameters.
 */
import type {NoParams, OfferModalParams} from '@vandro/rke-navigation'

declare module '@vandro/rke-navigation/routeParams' {
  interface RouteParams {
    OffersHistoryScreen: {fromDeeplink?: boolean; card_status?: string; offerModalParams?: OfferModalParams}
  }
  interface PortalPayloads {
    WithdrawalMethodModal: NoParams
    WithdrawalSbpSelectModal: NoParams
  }
}
