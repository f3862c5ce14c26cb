/** Orders on a page of the board or of the map's sheet. */
export const PAGE_SIZE = 10

/** How long a page is waited for. */
export const NETWORK_TIMEOUT_MS = 20_000

/** Between the counts of fresh orders that run while the specialist is elsewhere in the app. */
export const CHECK_FRESH_ORDERS_INTERVAL = 300_000
/** The same for a specialist on the standard tariff. */
export const CHECK_FRESH_ORDERS_STANDARD_INTERVAL = 60_000

export const FRESH_ORDERS_COUNT_STORAGE_KEY = 'FRESH_ORDERS_COUNT'
export const FRESH_ORDERS_LAST_CHECK_TS_STORAGE_KEY = 'FRESH_ORDERS_LAST_CHECK_TS'
export const BOARD_LOAD_TS = 'BOARD_LOAD_TS'
/** @unreached */
export const SESSION_DATA_KEY = 'sessionData'
/** @unreached */
export const ALLOCS_KEY = 'allocs'
/** @unreached */
export const IS_HISTORY_FIRST_STORAGE_KEY = 'IS_HISTORY_FIRST_STORAGE_KEY'

/** The server's code for work that is done remotely. @unreached */
export const ALLOC_REMOTELY_CODE = 3

/** @unreached */
export const EMPTY_STATE_DEFAULT_DATA = {title: 'Подходящих заказов не нашлось'}
