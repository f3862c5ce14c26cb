/*
 * Merges the params of the subscription routes into the navigation library's RouteParams, so that
 * reading a route gives typed params.
 */
import type {WebViewParams} from '@vandro/rke-navigation'

declare module '@vandro/rke-navigation/routeParams' {
  interface RouteParams {
    profileSubscriptions: {orderId?: string}
    profileSubscriptionsTerms: WebViewParams
    PremiumSubscriptions: {from_page?: string; spec_ids?: (number | string)[]; duration?: number}
    autoSelection: {from_page?: string}
  }
}
