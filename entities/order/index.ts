export * from './actionKeys'
export {PpkFormAnalytics, TmlFormAnalytics} from './analytics/contactBidAnalytics'
export {OrderAnalytics} from './analytics/OrderAnalytics'
export {
  type OrderNavigationData,
  OrderNavigationSourceTracker,
} from './analytics/OrderNavigationSourceTracker'
export * from './BidType'
export * from './bid/bidForms'
export * from './bid/bidSelectors'
export type {BidData, BidRequestParams, PriceHint, PriceHintRequest} from './bid/mobileMethods'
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
export {useBidTextLimits} from './bid/useBidTextLimits'
export type {
  ClientCardData,
  ClientInfoResponse,
  ClientReviews,
  ClientSummary,
  ReviewTag,
} from './client/ClientCardData'
export {loadClientCardData} from './client/loadClientCardData'
export {getOrder, loadOrder, OrderGetterSourceScreen, reloadOrderView} from './details/getOrder'
export * from './details/orderDetailsActions'
export {type OrderDetailsEntry, orderDetailsMap} from './details/orderDetailsMap'
export * from './details/orderSelectors'
export {DEFAULT_EDIZM, getDefaultEdizmId} from './getDefaultEdizmId'
export * from './OrderRecord'
export {useChatChosenTmlBidAvailableQuery} from './order.generated'
export {helpModalAtom, setHelpModalVisibleAtom} from './tariffHelp/helpModalAtoms'
export {showHelpModal} from './tariffHelp/showHelpModal'
export * from './tariffHelp/tariffs'
export {logUserStartsWritingClaim, logUserStopsWritingClaim, startLoggingOrderIsOpen} from './viewing/viewing'
