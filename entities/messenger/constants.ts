export const MESSENGER_REL_TYPE_ORDER = 'ORDER'
export const MESSENGER_REL_TYPE_INTERCOM = 'INTERCOM'

/** What a messenger is about: an order, whose id is then its key, or the support chat. */
export const MESSENGER_REL_TYPE = {
  ORDER: MESSENGER_REL_TYPE_ORDER,
  INTERCOM: MESSENGER_REL_TYPE_INTERCOM,
} as const

export type RelType = keyof typeof MESSENGER_REL_TYPE

/** The filter that hides nothing. Its badge is the sum of the others. */
export const ALL_FILTER = 'all'
