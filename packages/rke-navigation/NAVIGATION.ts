/**
 * Maps the names used in code to the strings that routes go by, in two groups. The values of
 * REGISTERED make up the RouteName union; NAVIGATION spreads them and adds names outside that
 * union, so the compiler takes NAVIGATION.Chat for a RouteName but turns down
 * NAVIGATION.SelectScreen. This rests on "as const", which keeps each value a literal type:
 * without it RouteName would widen to string and accept anything. Key and value can differ by more
 * than letter case, as with OrdersList and 'OrdersBoard', so a route has to be named by the
 * constant's value and never by its key.
 */
const REGISTERED = {
  // The root stack
  Splash: 'splash',
  AuthStack: 'authStack',
  StandSettingsScreen: 'standSettingsScreen',
  AuthorizedStack: 'authorizedStack',
  PermissionStack: 'permissionStack',
  SuspendedProfileStack: 'suspendedProfileStack',
  PortalHost: 'portalHost',

  // The auth stack
  Onboarding: 'onboarding',
  AuthWidget: 'authWidget',
  AuthLoginScreen: 'authLoginScreen',

  // The permission stack
  PermissionNotificationsScreen: 'permissionNotificationsScreen',

  // The stack of a suspended profile
  SuspendedProfileScreen: 'SuspendedProfileScreen',

  // The authorised stack
  TabNavigator: 'tabNavigatorStack',
  OrdersFilter: 'ordersFilterScreen',
  Suggest: 'suggest',
  BidOrderForChat: 'bidOrderScreenForChat',
  BidOrder: 'bidOrderScreen',
  FillUpBalance: 'fillUpBalanceScreen',
  BalanceWebView: 'balanceWebViewScreen',
  BalancePaymentDialog: 'balancePaymentDialogScreen',
  WebView: 'WebViewScreen',
  OrderPpkForm: 'orderPpkForm',
  ProfileSubscriptions: 'profileSubscriptions',
  ProfileSubscriptionsTerms: 'profileSubscriptionsTerms',
  PremiumSubscriptions: 'PremiumSubscriptions',
  AutoSelection: 'autoSelection',
  PremiumSubscriptionsSpecialities: 'PremiumSubscriptionsSpecialities',
  KeForms: 'keForms',
  OrderBidTemplates: 'orderBidTemplatesScreen',
  OrderBidTemplateEdit: 'orderBidTemplateCreateOrEditScreen',
  ProfileInfo: 'profileInfoScreen',
  PortfolioGallery: 'portfolioGallery',
  ProfileOio: 'profileOioScreen',
  ProfileOioRecordsList: 'profileOioRecordsList',
  OioDetails: 'oioDetailsScreen',
  PortfolioAlbums: 'portfolioAlbums',
  PortfolioAlbum: 'portfolioAlbum',
  PhotoSelection: 'photoSelection',
  PortfolioReviewImages: 'portfolioReviewImages',
  ToggleListSettings: 'toggleListSettingsScreen',
  PortfolioPhotoEdit: 'portfolioPhotoEdit',
  ProfileInfoEdit: 'ProfileInfoEdit',
  SpecialtiesView: 'specialtiesViewScreen',
  SpecialtiesEditorSpecialtyList: 'specialtiesEditorSpecialtyListScreen',
  WantsScreen: 'WantsScreen',
  ProfileSuspendAndDeleteFlow: 'ProfileSuspendAndDeleteFlowScreen',
  PhoneEditor: 'phoneEditor',
  BdtEditor: 'bdtEditor',
  ProfileStats: 'profileStats',
  ProfileStatsBidsEfficiency: 'profileStatsBidsEfficiency',
  ProfileStatResponses: 'profileStatsResponses',
  ProfileStatsTml: 'profileStatsTml',
  ProfileStatsTmlLevels: 'profileStatsTmlLevels',
  Game25MainMenu: 'Game25MainMenu',
  Game25Game: 'Game25Game',
  Game25Results: 'Game25Results',
  Game25Rating: 'Game25Rating',
  AppInfo: 'appInfo',
  SupportChat: 'supportChat',
  OrderDetails: 'orderDetailsScreen',
  OrdersChat: 'ordersChat',
  Chat: 'chat',
  OrderSupportChat: 'orderSupportChat',
  OrderCardMapScreen: 'orderCardMapScreen',
  OrdersMap: 'ordersMapScreen',
  SettingsScreen: 'SettingsScreen',
  ZelkoComfortSubscription: 'ZelkoComfortSubscription',
  OffersHistoryScreen: 'OffersHistoryScreen',

  // The tabs
  OrdersList: 'OrdersBoard',
  MyMessengers: 'myMessengers',
  Balance: 'balance',
  Profile: 'profileScreen',
  Help: 'helpScreen',
} as const

/** The names of all routes. They are also reported as the current screen, so their letter case is binding. */
export const NAVIGATION = {
  ...REGISTERED,

  // Registered by no navigator
  AuthPhoneScreen: 'authPhoneScreen',
  AuthPinScreen: 'authPinScreen',
  OrdersStack: 'ordersStack',
  OrdersHistory: 'ordersHistoryScreen',
  TabOrdersStack: 'tabOrdersStack',
  TabMyMessengerStack: 'myMessengersStack',
  TabBalanceStack: 'tabBalanceStack',
  TabProfileStack: 'tabProfileStack',
  TabHelpStack: 'tabHelpStack',
  ProfileGeo: 'profileGeoScreen',
  ContactsScreen: 'ContactsScreen',
  SelectScreen: 'selectScreen',
} as const

/** A route that can be gone to. */
export type RouteName = (typeof REGISTERED)[keyof typeof REGISTERED]

/** Buttons on an order open its chat with the client by a route of its own. */
export const isClientChat = (name?: string) => name === NAVIGATION.Chat || name === NAVIGATION.OrdersChat
