/** The kind of link that opened an order card. */
export const DeepLinkKind = {
  /** An invitation of the specialist. */
  VEER: 'm_pinv_ext',
} as const

/** Asks a screen to open the offer sheet of an order. */
export interface OfferModalParams {
  orderId: string
  source?: string
}

/** Where a link to an order came from: its "fromWhichScreen". */
export const OrderNavigationSource = {
  FROM_INBOX_DEEPLINK: 'fromInboxDeeplink',
  FROM_BALANCE_DEEPLINK: 'fromBalanceDeeplink',
  FROM_CHAT_DEEPLINK: 'fromChatDeeplink',
  DEFAULT: 'default',
} as const
