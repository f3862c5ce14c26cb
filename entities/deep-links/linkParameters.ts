/** The key, in the form "kedesk-react-app://&sub1=order&sub2=77". */
export const SUB1 = 'sub1'
/** The order's id, or the area of the map. */
export const SUB2 = 'sub2'
/** The chat's id, or on a link to an order the mark of an invitation. */
export const SUB3 = 'sub3'

/** The mark of an invitation, in `SUB3`. */
export const PREP_INVITES_LABEL = 'pinv'
/** With "true", a link to an order also opens the form for a review of its client. */
export const WITH_REVIEW = 'with_review'
/** Where the link stood, such as "push". No prefix, but a whole key. */
export const DEEPLINK_ORIGIN_LABEL_PREFIX = 'fromSection'

/** The "screen_id" of the root of the specialties. */
export const ROOT_ID = 'ROOT_ID'

export const OFFER_MODAL_SOURCE_DEEPLINK_KEY = 'offer_modal_source'
export const ZELKO_STANDARD_ORDER_WIDGET_DEEPLINK_PARAM = 'zelko_standard_order_widget'
export const STANDARD_PRICE_TABLE_DEEPLINK_PARAM = 'standard_price_table_source'
