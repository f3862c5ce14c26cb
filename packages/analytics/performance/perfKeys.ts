/**
 * Names the performance marks, grouped by screen or feature. The text of a value is the mark, not
 * its key: two keys with one text share a mark, and one key may stand for different marks in
 * different groups. `as const` keeps the texts as literal types. `PerformanceService` accepts some
 * of the marks; of this first group it lists every one.
 */
export const PerfKeysAppStart = {
  AppDidMount: 'AppDidMount',
  AppStart: 'AppStart',
  InitializeApp: 'InitializeApp',
  OnAppStarted: 'OnAppStarted',
  InitAppsflyer: 'InitAppsflyer',
  InitYaMap: 'InitYaMap',
  AppStartMountingToOrderStartLoading: 'AppStartMountingToOrderStartLoading',
} as const

/**
 * The values add the prefix that the keys leave out: `Request` is 'OrderRequest' here and
 * 'ProfileRequest' in the profile's group. None of the four is on the accepted list.
 */
export const PerfKeysOrder = {
  Screen: 'OrderScreen',
  CompleteLoad: 'OrderCompleteLoad',
  Request: 'OrderRequest',
  Dispatch: 'OrderDispatch',
} as const

/**
 * A value cannot be worked out from its key: `PaymentVariantsCompleteLoad` begins with 'Bid', most
 * others with 'BidForm', and `PpkFormCompleteLoad` has no prefix. The two ways of sending share
 * the mark for the whole, but their requests stay apart as 'BidFormSendBidRequest' and
 * 'BidFormSendBidPpkRequest'.
 */
export const PerfKeysBidForm = {
  CompleteLoad: 'BidFormCompleteLoad',
  PaymentVariantsCompleteLoad: 'BidPaymentVariantsCompleteLoad',
  PpkFormCompleteLoad: 'PpkFormCompleteLoad',
  SendBidCompleteLoad: 'BidFormSendBidCompleteLoad',
  // One mark for both ways of sending a bid.
  SendBidPpkCompleteLoad: 'BidFormSendBidCompleteLoad',
  SendBidRequest: 'BidFormSendBidRequest',
  SendBidPpkRequest: 'BidFormSendBidPpkRequest',
  SendBidReloadOrder: 'BidFormSendBidReloadOrder',
  SendBidReloadOrderStatus: 'BidFormSendBidReloadOrderStatus',
  SendBidReloadProfile: 'BidFormSendBidReloadProfile',
  SendBidWithPaymentCompleteLoad: 'BidFormSendBidWithPaymentCompleteLoad',
  SendBidWithPaymentPrepareData: 'BidFormSendBidWithPaymentPrepareData',
  SendBidWithPaymentCreateRequest: 'BidFormSendBidWithPaymentCreateRequest',
  SendBidWithPaymentCreatePayment: 'BidFormSendBidWithPaymentCreatePayment',
  SendBidWithPaymentReloadOrder: 'BidFormSendBidWithPaymentReloadOrder',
  SendBidWithPaymentReloadOrderStatus: 'BidFormSendBidWithPaymentReloadOrderStatus',
  SendBidWithPaymentReloadProfile: 'BidFormSendBidWithPaymentReloadProfile',
} as const

/**
 * The first load, the refresh and the loading of more orders each have marks for the whole, the
 * load and the dispatch. `OrdersRequest` and `NormalizeOrders` carry no such word, so those marks
 * don't tell which of the three they belong to. Accepted are the three wholes and
 * `ScreenOrdersDispatch`.
 */
export const PerfKeysOrderList = {
  ScreenCompleteLoad: 'OrderListScreenCompleteLoad',
  ScreenFiltersLoad: 'OrderListScreenFiltersLoad',
  ScreenPrepareFilters: 'OrderListScreenPrepareFilters',
  ScreenOrdersLoad: 'OrderListScreenOrdersLoad',
  ScreenOrdersDispatch: 'OrderListScreenOrdersDispatch',
  RefreshCompleteLoad: 'OrderListRefreshCompleteLoad',
  RefreshOrdersLoad: 'OrderListRefreshOrdersLoad',
  RefreshOrdersDispatch: 'OrderListRefreshOrdersDispatch',
  LoadMoreCompleteLoad: 'OrderListLoadMoreCompleteLoad',
  LoadMoreOrdersLoad: 'OrderListLoadMoreOrdersLoad',
  LoadMoreOrdersDispatch: 'OrderListLoadMoreOrdersDispatch',
  OrdersRequest: 'OrderListOrdersRequest',
  NormalizeOrders: 'OrderListNormalization',
} as const

/**
 * `GetForSearch` has a longer text than its key, 'FiltersGetForSearchFromSerialized'; search for
 * the text when tracing a mark.
 */
export const PerfKeysFilters = {
  GetForSerialize: 'FiltersGetForSerialize',
  GetForSearch: 'FiltersGetForSearchFromSerialized',
  Load: 'FiltersLoad',
  Dispatch: 'FiltersDispatch',
} as const

/**
 * Only `CompleteLoad` is on the accepted list; the request and the dispatch are not.
 */
export const PerfKeysProfile = {
  CompleteLoad: 'ProfileCompleteLoad',
  Request: 'ProfileRequest',
  Dispatch: 'ProfileDispatch',
} as const

/**
 * The bid form has a key `PaymentVariantsCompleteLoad` too. The prefix keeps them apart: 'Balance'
 * here, 'Bid' there.
 */
export const PerfKeysBalance = {
  PaymentVariantsCompleteLoad: 'BalancePaymentVariantsCompleteLoad',
  PaymentVariantsRequest: 'BalancePaymentVariantsRequest',
  PaymentVariantsDispatch: 'BalancePaymentVariantsDispatch',
} as const

/**
 * Marks of the whole list begin with 'Templates', those of a change to one template with
 * 'Template'. The changes have a mark for the complete load only, none for the request.
 */
export const PerfKeysTemplates = {
  Request: 'TemplatesRequest',
  Dispatch: 'TemplatesDispatch',
  CompleteLoad: 'TemplatesCompleteLoad',
  DeleteCompleteLoad: 'TemplateDeleteCompleteLoad',
  SetUsedCompleteLoad: 'TemplateSetUsedCompleteLoad',
  SaveCompleteLoad: 'TemplateSaveCompleteLoad',
} as const

/**
 * Has the same three keys as the profile and the templates, so only the prefix 'ClientCard' tells
 * these marks from theirs.
 */
export const PerfKeysClientCard = {
  Request: 'ClientCardRequest',
  Dispatch: 'ClientCardDispatch',
  CompleteLoad: 'ClientCardCompleteLoad',
} as const

/** Of the portfolio. Its users know it without the first "t". */
export const PerfKeysPorfolio = {
  ChangeAlbumPfileSortRequest: 'PortfolioChangeAlbumPfileSortRequest',
  ChangeAlbumPfileSortCompleteLoad: 'PortfolioChangeAlbumPfileSortCompleteLoad',
  ChangeAlbumPfileLinkRequest: 'PortfolioChangeAlbumPfileLinkRequest',
  ChangeAlbumPfileLinkCompleteLoad: 'PortfolioChangeAlbumPfileLinkCompleteLoad',
  CreateAlbumRequest: 'PortfolioCreateAlbumRequest',
  CreateAlbumCompleteLoad: 'PortfolioCreateAlbumCompleteLoad',
  EditAlbumRequest: 'PortfolioEditAlbumRequest',
  EditAlbumCompleteLoad: 'PortfolioEditAlbumCompleteLoad',
  DeleteAlbumRequest: 'PortfolioDeleteAlbumRequest',
  DeleteAlbumCompleteLoad: 'PortfolioDeleteAlbumCompleteLoad',
  GetPortfolioOverview: 'GetPortfolioOverview',
} as const

/**
 * The texts repeat the keys, with no prefix added, except for the last. Most requests pair with a
 * mark that ends in `Load` or `CompleteLoad`; `GetGeoSettingsScreenRequest` has no partner.
 * Addresses are spelled `PrefAddress` when saved and `PrepAddress` when deleted, so a search for
 * one misses the other. The saving of a general info item belongs to this group as well.
 */
export const PerfKeysGeoSettings = {
  GetGeoSettingsScreenRequest: 'GetGeoSettingsScreenRequest',
  GetGeoSettingsDepartureTreeRequest: 'GetGeoSettingsDepartureTreeRequest',
  GetGeoSettingsDepartureTreeLoad: 'GetGeoSettingsDepartureTreeLoad',
  GetGeoSettingsDepartureSavingRequest: 'GetGeoSettingsDepartureSavingRequest',
  GetGeoSettingsDepartureSavingLoad: 'GetGeoSettingsDepartureSavingLoad',
  TryToSavePrefAddressRequest: 'TryToSavePrefAddressRequest',
  TryToSavePrefAddressLoad: 'TryToSavePrefAddressLoad',
  SavePrefAddressRequest: 'SavePrefAddressRequest',
  SavePrefAddressLoad: 'SavePrefAddressLoad',
  ToggleGeoSettingsRequest: 'ToggleGeoSettingsRequest',
  ToggleGeoSettingsCompleteLoad: 'ToggleGeoSettingsCompleteLoad',
  DeletePrepAddressRequest: 'DeletePrepAddressRequest',
  DeletePrepAddressCompleteLoad: 'DeletePrepAddressCompleteLoad',
  GetGeoSettingsHintPlacesRequest: 'GetGeoSettingsHintPlacesRequest',
  GetGeoSettingsHintPlacesLoad: 'GetGeoSettingsHintPlacesLoad',
  SaveGeneralInfoProfileItemRequest: 'SaveGeneralInfoProfileItemRequest',
  // The reports know it by this longer name.
  SaveGeneralInfoProfileItemLoad: 'SaveGeneralInfoProfileItemRequestLoad',
} as const

/**
 * The request has no mark for a complete load beside it.
 */
export const PerfKeysSpecialties = {
  GetSpecialtiesOverviewRequest: 'GetSpecialtiesOverviewRequest',
} as const

/**
 * Covers getting the screen alone: the marks for saving an item are in `PerfKeysGeoSettings`.
 */
export const PerfKeysGeneralInfo = {
  GetGeneralInfoScreenRequest: 'GetGeneralInfoScreenRequest',
  GetGeneralInfoScreenLoad: 'GetGeneralInfoScreenLoad',
} as const

/**
 * These marks name the action without saying request or load. 'DeleteProfile' carries no group's
 * prefix, so the same text used in another group would become the same mark.
 */
export const PerfKeysSuspension = {
  GetSuspensionAndDeleteInfo: 'GetSuspensionAndDeleteInfo',
  DeleteProfile: 'DeleteProfile',
} as const

/**
 * Getting, saving and deleting each have a pair of marks, one for the request and one for the
 * load.
 */
export const PerfKeysOio = {
  GetOioScreenRequest: 'GetOioScreenRequest',
  GetOioScreenLoad: 'GetOioScreenLoad',
  SaveOioRecordRequest: 'SaveOioRecordRequest',
  SaveOioRecordLoad: 'SaveOioRecordLoad',
  DeleteOioRecordRequest: 'DeleteOioRecordRequest',
  DeleteOioRecordLoad: 'DeleteOioRecordLoad',
} as const

export const PerfKeysNotifications = {
  GetNotificationsOverviewRequest: 'GetNotificationsOverviewRequest',
} as const

export const PerfKeysIas = {
  GetIasDataRequest: 'GetIasDataRequest',
  GetIasDataLoad: 'GetIasDataLoad',
} as const

/**
 * The texts name no group, so they must stay unique among all the marks by themselves.
 */
export const PerfKeysSmsPin = {
  RequestSmsPin: 'RequestSmsPin',
  ValidateOldPhone: 'ValidateOldPhone',
} as const

export const PerfKeysPhoneEditor = {
  ChangePhone: 'ChangePhone',
} as const

/**
 * All six are on the accepted list. The first try, the second try and the search have marks of
 * their own, so their times are not mixed under one name.
 */
export const PerfKeysMyOrders = {
  LoadOrderDetails: 'MyOrdersLoadOrderDetails',
  LoadMessenger: 'MyOrdersLoadMessenger',
  FetchTabs: 'MyOrdersFetchTabs',
  LoadMessengersListFirstTry: 'MyOrdersLoadMessengersListFirstTry',
  LoadMessengersListSecondTry: 'MyOrdersLoadMessengersListSecondTry',
  LoadMessengersListForSearch: 'MyOrdersLoadMessengersListForSearch',
} as const
