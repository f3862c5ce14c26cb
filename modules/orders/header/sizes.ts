export const ORDER_NAVBAR_HEIGHT = 52

/** Around the navbar's controls, which are 40 high. */
export const NAVBAR_MARGINS = {marginTop: 10, marginBottom: 2}

/** Of the overlay's row with the search field. */
export const FULLTEXT_ROW_HEIGHT = 68

/** @unreached */
export const ALWAYS_VISIBLE_HEADER_HEIGHT = 84

/** Of the spinner that iOS draws above the list. */
export const ORDERS_REFRESH_CONTROL_HEIGHT = 70

/** @unreached */
export const QUICK_FILTERS_PADDING_BOTTOM = 8

/** Below the row of quick filters in the header. */
export const QUICK_FILTERS_PADDING_BOTTOM_V2 = 8
