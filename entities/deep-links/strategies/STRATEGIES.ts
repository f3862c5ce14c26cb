import {NAVIGATION, type RouteName, rkeNavigation} from '@vandro/rke-navigation'
import {permissions} from '~/platform/permissions'
import type {DeepLinkPage} from '../DEEP_LINK_PAGE'
import {startVerification} from '../verificationStarter'
import type {DeepLinkHandlingStrategy, PageHandler} from './DeepLinkHandlingStrategy'
import * as orders from './orderHandlers'
import * as pages from './pageHandlers'
import * as profile from './profileHandlers'

const {goTo} = rkeNavigation

const signedIn = <Page extends DeepLinkPage>(
  handler: PageHandler<Page>,
  navScreenAlias?: RouteName,
): DeepLinkHandlingStrategy<Page> => ({handler, ignoreIfUnauthorized: true, navScreenAlias})

const anyone = <Page extends DeepLinkPage>(handler: PageHandler<Page>): DeepLinkHandlingStrategy<Page> => ({
  handler,
  ignoreIfUnauthorized: false,
})

/** Who may follow a link to each page, what opens it, and where that should end. */
export const STRATEGIES: {[Page in DeepLinkPage]: DeepLinkHandlingStrategy<Page>} = {
  order: signedIn(orders.handleOrderDeepLink, NAVIGATION.OrderDetails),
  chat: signedIn(orders.handleChatDeepLink, NAVIGATION.Chat),
  client_chat: signedIn(orders.handleClientChatDeepLink, NAVIGATION.Chat),
  offers_history: signedIn(orders.handleOffersHistoryDeeplink, NAVIGATION.OffersHistoryScreen),
  my_orders: signedIn(() => goTo(NAVIGATION.MyMessengers)),
  templates: signedIn(link => goTo(NAVIGATION.OrderBidTemplates, {initialTemplateId: link.template_id})),

  orders: signedIn(pages.handleOrdersDeepLink, NAVIGATION.OrdersList),
  orders_map: signedIn(pages.handleOrdersMapDeepLink, NAVIGATION.OrdersMap),
  filter: signedIn(() => goTo(NAVIGATION.OrdersFilter, {}), NAVIGATION.OrdersFilter),
  stories: signedIn(({storyId}) => goTo(NAVIGATION.OrdersList, {storyId})),

  balance: signedIn(pages.handleBalanceDeepLink, NAVIGATION.Balance),
  payment: signedIn(() => goTo(NAVIGATION.FillUpBalance), NAVIGATION.FillUpBalance),
  discount_packages: signedIn(() => goTo(NAVIGATION.Balance, {fromPage: 'discountPackagesDeeplink'})),
  subscription: signedIn(pages.handleSubscriptionsDeepLink, NAVIGATION.ProfileSubscriptions),
  premium_subscription: signedIn(pages.handlePremiumSubscriptionDeeplink),
  auto_selection: signedIn(() => goTo(NAVIGATION.AutoSelection, {from_page: 'deeplink'})),
  zelko_comfort_subscription: signedIn(params => goTo(NAVIGATION.ZelkoComfortSubscription, params)),

  profile: signedIn(({actionParam}) => goTo(NAVIGATION.Profile, {actionParam}), NAVIGATION.Profile),
  profile_info: signedIn(profile.handleProfileInfoDeeplink, NAVIGATION.ProfileInfo),
  specialties: signedIn(profile.handleSpecialtiesDeepLink, NAVIGATION.SpecialtiesEditorSpecialtyList),
  verification: signedIn((_, {dispatch}) => startVerification(dispatch), NAVIGATION.Profile),
  portfolio: signedIn(profile.handlePortfolioDeepLink),
  portfolio_review_images: signedIn(link =>
    goTo(NAVIGATION.PortfolioReviewImages, {orderId: link.order_id ?? ''}),
  ),
  settings: signedIn(params => goTo(NAVIGATION.SettingsScreen, params), NAVIGATION.SettingsScreen),
  wants: signedIn(() => goTo(NAVIGATION.WantsScreen)),

  profile_stats: statistics(),
  profile_stats_bid_efficiency: statistics(NAVIGATION.ProfileStatsBidsEfficiency),
  profile_stats_tml: statistics(NAVIGATION.ProfileStatsTml),
  profile_stats_responses: statistics(NAVIGATION.ProfileStatResponses),

  support_chat: signedIn(pages.handleSupportChatDeepLink, NAVIGATION.SupportChat),
  ke_forms: signedIn(pages.handleKeFormsDeepLink),
  in_app_call: signedIn(pages.handleInAppCallDeepLink),
  game25: signedIn(() => goTo(NAVIGATION.Game25MainMenu)),

  onboarding: anyone(pages.handleOnboardingDeepLink),
  webview: anyone(({url, title}) => goTo(NAVIGATION.WebView, {uri: url, title})),
  app_os_settings: anyone(() => permissions.openSettings('application')),
  stand_settings: anyone(pairs => goTo(NAVIGATION.StandSettingsScreen, pairs)),
}

function statistics<Page extends DeepLinkPage>(section?: RouteName) {
  return signedIn<Page>(() => profile.openStatistics(section), section ?? NAVIGATION.ProfileStats)
}
