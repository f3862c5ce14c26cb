/**
 * Holds the names of banner places, colours and kinds as constant objects, from which types are
 * derived with `typeof`. The page names are keyed by the values of `RenderPlace`, so a new place
 * needs an entry in both objects.
 */
export const RenderPlace = {
  BALANCE: 'Balance',
  ORDERS: 'Orders',
  ORDER_DETAILS: 'OrderDetails',
  CHATS: 'Chats',
  PROFILE: 'Profile',
  SUPPORT: 'Support',
} as const

/** The `current_page` of the events of a banner that is drawn there. */
export const RenderPlaceToCurrentPage = {
  [RenderPlace.BALANCE]: 'balance',
  [RenderPlace.ORDERS]: 'board',
  [RenderPlace.ORDER_DETAILS]: 'order',
  [RenderPlace.CHATS]: 'chats',
  [RenderPlace.PROFILE]: 'profile',
  [RenderPlace.SUPPORT]: 'support',
} as const

export const Variant = {DARK: 'DARK', LIGHT: 'LIGHT', SECONDARY: 'SECONDARY'} as const

/**
 * The keys type a referral banner's `variant`, so each key is spelled like its value.
 */
export const BANNER_VARIANTS = {...Variant, PURPLE: 'PURPLE'} as const

export const PromoBannerType = {DISCOUNT: 'discount', BONUS: 'bonus', TRIAL: 'trial'} as const

// No screen reaches what follows.

export const BannerInBoardType = {EMAIL: 'email', CONFIRM_EMAIL: 'confirm_email', AD: 'ad'} as const

const SECONDS_IN_DAY = 86400

/**
 * In seconds, the unit `setHideBanner` takes.
 */
export const PROMO_BANNER_HIDE_PERIOD = SECONDS_IN_DAY
export const IN_BOARD_BANNER_HIDE_PERIOD = SECONDS_IN_DAY
