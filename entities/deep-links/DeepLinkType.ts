import type {DeepLinkPage} from './DEEP_LINK_PAGE'

/** The decoded "name=value" pairs of a link. */
export type LinkPairs = Partial<Record<string, string>>

export interface OfferRequest {
  openOfferModal: boolean
  offerModalSource?: string
}

/** The pages whose parameters are converted or filled in. */
interface ReadParams {
  order: OfferRequest & {
    orderId: number
    fromWhichScreen: string
    deepLinkOrigin?: string
    withReview: boolean
    openZelkoStandardPriceTableModal: boolean
  }
  chat: OfferRequest & {orderId: number; chatId: number; isAdminChat: boolean}
  client_chat: OfferRequest & {
    orderId: number
    openZelkoStandardOrderOffer: boolean
    openZelkoStandardPriceTableModal: boolean
  }
  offers_history: OfferRequest & {fromDeeplink: true; orderId?: string; card_status?: string}
  settings: {title: string; code: string; loadMethodName: string}
  profile_info: {title: string; preopenedSectionCode?: string}
  webview: {url: string; title?: string}
  ke_forms: {type?: string; fromPage?: string; refId?: string; isPage: boolean}
  premium_subscription: {spec_ids?: string[]; duration?: number}
  zelko_comfort_subscription: {fromPage?: string; targetTariffCode?: string; openPeriodModalOnStart: boolean}
}

/** The pages that take their parameters as the texts that they came in. */
export type PageWithPairs =
  | 'orders'
  | 'orders_map'
  | 'profile'
  | 'portfolio'
  | 'specialties'
  | 'support_chat'
  | 'stories'
  | 'templates'
  | 'in_app_call'
  | 'stand_settings'
  | 'portfolio_review_images'
  | 'app_os_settings'

export type PlainPage = Exclude<DeepLinkPage, keyof ReadParams | PageWithPairs>

export type PageParams = ReadParams &
  Record<PageWithPairs, LinkPairs> &
  Record<PlainPage, {fromDeeplink: true}>

/** A link that has been read: a page and its parameters. */
export type DeepLinkType<Page extends DeepLinkPage = DeepLinkPage> = {
  [One in Page]: {navigateTo: One; params: PageParams[One]}
}[Page]

/** Reads the pairs of one key's links. Null refuses the link. */
export type DeepLinkTypeCreator = (pairs: LinkPairs) => DeepLinkType | null
