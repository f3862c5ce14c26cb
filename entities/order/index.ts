export {
  ACTION_ORDER_JOIN_CHAT,
  ACTION_ORDER_NO_IMPORTANT_INFO,
  ACTION_ORDER_REFUSE,
  ACTION_ORDER_TAKE,
  ACTION_ORDER_TML_FORM,
  ACTION_ORDER_ZAYAVKA,
  ADDITIONAL_INFO_TYPES,
  ORDER_ACTION_KEYS,
  type OrderActionKey,
  PromotionBannerActonType,
  RefuseSourcesType,
} from './actionKeys'
export {PpkFormAnalytics, TmlFormAnalytics} from './analytics/contactBidAnalytics'
export {OrderAnalytics} from './analytics/OrderAnalytics'
export {
  type OrderNavigationData,
  OrderNavigationSourceTracker,
} from './analytics/OrderNavigationSourceTracker'
export * from './BidType'
export * from './bid/bidForms'
export * from './bid/bidSelectors'
export type {BidData, BidRequestParams, PriceHint} from './bid/mobileMethods'
export {
  BUTTON_NAVS,
  onClaimOpened,
  orderAction,
  showTmlForm,
  takeAction,
  toggleNoImportantInfoModal,
} from './bid/orderAction'
export {orderApi} from './bid/orderApi'
export {useOrderBidFormsQuery} from './bid/orderBidForms.generated'
export {type OnBidSent, runEach, sendBid, sendBidPpk} from './bid/sendBid'
export {sendBidWithPayment} from './bid/sendBidWithPayment'
export {TARIFF_TYPE_TML, tariffTypeToBidType} from './bid/tariffTypes'
export {lastBid} from './bid/traceOfBid'
export {useBidTextLimits} from './bid/useBidTextLimits'
export type {
  ClientCardData,
  ClientInfoResponse,
  ClientReviews,
  ClientSummary,
  ReviewTag,
} from './client/ClientCardData'
export {loadClientCardData} from './client/loadClientCardData'
export {
  getOrder,
  loadOrder,
  OrderGetterSourceScreen,
  reloadOrderView,
  reloadUnlessLoading,
} from './details/getOrder'
export {
  ORDER_BUSY_ERROR_ID,
  type OrderId,
  orderIsBidding,
  orderIsClosed,
  orderIsHeld,
  orderIsLoading,
  orderIsLoadingSilently,
  setClientCardData,
  setIsLoadingClientCardData,
  setIsOrderRefusingLoading,
  setOrderId,
  toggleOrderNoImportantInfoModal,
} from './details/orderDetailsActions'
export {type OrderDetailsEntry, orderDetailsMap} from './details/orderDetailsMap'
export {
  createClientDataSelector,
  createIsClientDataLoadingSelector,
  createOrderDetailSelector,
  createOrderIsBiddingSelector,
  createOrderSelector,
  createTariffAnalyticsDataSelector,
  getOrderCompetitionInfo,
  getOrderDetailsMap,
  tariffAnalyticsDataOf,
} from './details/orderSelectors'
export {DEFAULT_EDIZM, getDefaultEdizmId} from './getDefaultEdizmId'
export {OrderBadgeIcon} from './OrderBadgeIcon'
export type * from './OrderRecord'
export {TagTypes} from './OrderRecord'
export {useChatChosenTmlBidAvailableQuery} from './order.generated'
export {logUserStartsWritingClaim, logUserStopsWritingClaim, startLoggingOrderIsOpen} from './viewing/viewing'
