/** The list that an order or an event belongs to. With `MAP` shared screens read the map's session. */
export const BoardType = {
  NEW: 'new',
  MAP: 'map',
  CROSS_SELL: 'cross-sell',
  CAROUSEL: 'carousel',
  MAP_PIN: 'map_pin',
} as const

export type BoardType = (typeof BoardType)[keyof typeof BoardType]

/** Where a screen was opened from. */
export const PageSource = {
  BOARD: 'board',
  PUSH: 'push',
  CHAT: 'chat',
  EMAIL: 'email',
  ORDER: 'order',
  BID_FORM: 'bid_form',
  MAP: 'map',
  ORDER_BEFORE_BID: 'order_before_zay',
  ORDER_AFTER_BID: 'order_after_zay',
  SERVICES_EDIT: 'services_edit',
  SERVICES_VIEW: 'services_view',
} as const

export type PageSource = (typeof PageSource)[keyof typeof PageSource]

/** The channel that a link came through. */
const DeepLinkOrigin = {
  PUSH: 'push',
  SMS: 'sms',
  EMAIL: 'email',
} as const

export type DeepLinkOrigin = (typeof DeepLinkOrigin)[keyof typeof DeepLinkOrigin]

/** The page that an event of the search comes from. */
export const BoardAnalyticsCurrentPage = {
  SEARCH: 'search',
  BOARD: 'board',
} as const

export type BoardAnalyticsCurrentPage =
  (typeof BoardAnalyticsCurrentPage)[keyof typeof BoardAnalyticsCurrentPage]
