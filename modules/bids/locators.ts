import {isTestEnv} from '@vandro/utils'

export const PRICE_TITLE_VIEW_LOCATOR = 'price_title_view'
export const PRICE_EDIT_TEXT_LOCATOR = 'price_edit_text'
export const PRICE_MIN_EDIT_TEXT_LOCATOR = 'price_min_edit_text'
export const PRICE_MAX_EDIT_TEXT_LOCATOR = 'price_max_edit_text'
export const PRICE_RANGE_ACCESS_VIEW_LOCATOR = 'price_range_access_view'
export const COMMENTS_FOR_CLIENT_TITLE_VIEW_LOCATOR = 'comments_for_client_title_view'
export const COMMENTS_FOR_CLIENT_EDIT_TEXT_LOCATOR = 'comments_for_client_edit_text'
export const SEND_CONTACTS_VIEW_LOCATOR = 'send_contacts_view'

/** Device tests find a view by its label, which a screen reader would read out in a released build. */
export const located = (testID: string) => ({testID, accessibilityLabel: isTestEnv ? testID : undefined})
