export const STORAGE_AUTH = 'auth'
export const STORAGE_SHOULD_ANIMATED_ARROW = 'shouldAnimateArrow'
/** The servers that a developer chose in the stand settings. */
export const STORAGE_QRCODE_CONFIG = 'qrCodeConfig'
export const STORAGE_SHOWN_SUBSCRIPTIONS_BANNER_TEXTS = 'shownSubscriptionsBannerTexts'
export const STORAGE_PUSH_NOTIFICATIONS_ENABLED = 'pushNotificationsEnabled'
export const STORAGE_REGISTERED_VIA_RKE = 'registeredViaRke'
export const STORAGE_HAD_SEEN_ORDERS_BOARD = 'hadSeenOrdersBoard'
export const STORAGE_DEVICE_ID = 'deviceId'
/** The push token that is bound to the signed-in account. */
export const STORAGE_DEVICE_TOKEN = 'deviceToken'
/** The state of the prompt to review the app. */
export const REVIEW_BANNER_KEY = 'reviewBannerKey'
/** Bids sent since that prompt was last shown. */
export const BIDS_COUNT_KEY = 'BIDS_COUNT_KEY'
/** What the specialist is paying for, and what may have been paid. */
export const OPEN_PAYMENTS_KEY = 'openPayments'
/** What was being written, in bids and in the profile. */
export const UNFINISHED_KEY = 'unfinished'
/** The profile as it was last loaded. */
export const PROFILE_KEY = 'PROFILE_KEY'
export const STORIES_READ_DATE_TIME_LIST_KEY = 'STORIES_READ_DATE_TIME_LIST_KEY'
export const APPSFLYER_CONVERSION_DATA_KEY = 'APPSFLYER_CONVERSION_DATA_KEY'

/** The date of the app's first start. */
export const APP_STARTED_DATE_KEY = 'APP_STARTED_DATE_KEY'
/** Orders opened on that day. */
export const APP_STARTED_DAY_OPENED_ORDERS_IDS_KEY = 'APP_STARTED_DAY_OPENED_ORDERS_IDS_KEY'
/** Minutes of use on that day. */
export const APP_START_DAY_ACTIVE_TIME_KEY = 'APP_START_DAY_ACTIVE_TIME_KEY'
/** With this many minutes the first day is reported as an active one, and the counting stops. */
export const REQUESTED_MINUTES_ACTIVE_ON_APP_START_DAY = 20
