import type {DeepLinkKey} from '../DEEP_LINK_KEY'
import type {DeepLinkType, DeepLinkTypeCreator, LinkPairs, PageWithPairs, PlainPage} from '../DeepLinkType'
import {SUB2} from '../linkParameters'
import {
  createChatDeepLinkType,
  createClientChatDeepLinkType,
  createOffersHistoryDeepLinkType,
  createOrderDeepLinkType,
} from './orderCreators'
import {
  createPremiumSubsDeepLinkType,
  createSettingsDeepLinkType,
  createWebViewDeepLinkType,
} from './pageCreators'

const plain = (navigateTo: PlainPage) => (): DeepLinkType => ({navigateTo, params: {fromDeeplink: true}})

const withPairs =
  (navigateTo: PageWithPairs) =>
  (params: LinkPairs): DeepLinkType => ({navigateTo, params})

const CREATORS: Record<DeepLinkKey, DeepLinkTypeCreator> = {
  order: createOrderDeepLinkType,
  order_candidate: createOrderDeepLinkType,
  myorder: createOrderDeepLinkType,
  nk_chat: createChatDeepLinkType,
  admin_chat: pairs => createChatDeepLinkType(pairs, true),
  client_chat: createClientChatDeepLinkType,
  offers_history: createOffersHistoryDeepLinkType,
  settings: createSettingsDeepLinkType,
  webview: createWebViewDeepLinkType,
  premium_subscription: createPremiumSubsDeepLinkType,

  orders: ({section, emailConfirm, msgType, fromSection}) => ({
    navigateTo: 'orders',
    params: {section, emailConfirm, msgType, fromSection},
  }),
  standard_timeslots_modal: () => ({
    navigateTo: 'orders',
    params: {
      section: '',
      fromSection: 'standard_entry',
      emailConfirm: '',
      openTimeslotsModal: 'true',
      msgType: '',
    },
  }),
  orders_map: pairs => ({navigateTo: 'orders_map', params: {coordinates: pairs[SUB2]}}),
  profile: ({section, actionParam}) => ({
    navigateTo: section === 'specialties' ? 'specialties' : 'profile',
    params: {actionParam},
  }),
  profile_info: ({title = '', preopenedSectionCode}) => ({
    navigateTo: 'profile_info',
    params: {title, preopenedSectionCode},
  }),
  ke_forms: ({type, fromPage, refId, isPage}) => ({
    navigateTo: 'ke_forms',
    params: {type, fromPage, refId, isPage: isPage === 'true'},
  }),
  // Any text opens the periods, even "false".
  zelko_comfort_subscription: ({fromPage, targetTariffCode, openPeriodModalOnStart}) => ({
    navigateTo: 'zelko_comfort_subscription',
    params: {fromPage, targetTariffCode, openPeriodModalOnStart: Boolean(openPeriodModalOnStart)},
  }),
  app_os_settings: () => ({navigateTo: 'app_os_settings', params: {}}),

  portfolio: withPairs('portfolio'),
  specialties: withPairs('specialties'),
  support_chat: withPairs('support_chat'),
  stories: withPairs('stories'),
  templates: withPairs('templates'),
  in_app_call: withPairs('in_app_call'),
  stand_settings: withPairs('stand_settings'),
  order_review: withPairs('portfolio_review_images'),

  my_orders: plain('my_orders'),
  subscriptions: plain('subscription'),
  subscription: plain('subscription'),
  filter: plain('filter'),
  payment: plain('payment'),
  balance: plain('balance'),
  profile_stats: plain('profile_stats'),
  profile_stats_tml: plain('profile_stats_tml'),
  profile_stats_bid_efficiency: plain('profile_stats_bid_efficiency'),
  profile_stats_responses: plain('profile_stats_responses'),
  onboarding: plain('onboarding'),
  verification: plain('verification'),
  wants: plain('wants'),
  auto_selection: plain('auto_selection'),
  game25: plain('game25'),
  discount_packages: plain('discount_packages'),
}

// A map, since a link may also name what every object has, such as "constructor".
const creatorByKey = new Map(Object.entries(CREATORS))

export const creatorOf = (key: string) => creatorByKey.get(key)
