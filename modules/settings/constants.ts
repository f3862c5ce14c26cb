export const LOGOUT_HEADER = 'Выйти'
export const SETTING_SAVING_ERROR_RETRY_TEXT = 'Попробовать снова'

export const WANTS_TOGGLE_ITEM = {title: '', text: 'Брать новые заказы'}
export const IOS_VERSION_WITH_INLINE_PICKER = 14

export const PROFILE_ITEM_GRADES = 'info'
export const PROFILE_ITEM_CODE_EMAIL = 'email'
/** The items of the profile that may be saved empty. */
export const AVAILABLE_EMPTY_ITEM_IDS = ['skype', 'ugc2']

// The field editor's input, where the item says nothing else.
export const DEFAULT_MAX_LENGTH = 9999
export const DEFAULT_MULTILINE = true
export const DEFAULT_LARGE_MODE = true
export const DEFAULT_SHOW_CLEAR_BUTTON = false

export const SETTING_CODE_WANTS = 'wants'
export const SETTING_CODE_CONTACTS = 'contacts'
export const SETTING_CODE_SUSPEND_AND_DELETE_PROFILE = 'suspendAndDelete'
export const SETTING_CODE_VISIBLE_MARKS = 'visibleMarks'
/** The custom rows that the app has a screen for. */
export const PinfSettingItemCodes = [
  SETTING_CODE_WANTS,
  SETTING_CODE_CONTACTS,
  SETTING_CODE_SUSPEND_AND_DELETE_PROFILE,
  SETTING_CODE_VISIBLE_MARKS,
]

/** How long one save may hold up the loading of a list. @unreached */
export const SETTINGS_SAVE_TIMEOUT_MS = 3000

export const LOGOUT_BUTTON_LOCATOR = 'logout_button'
export const DATE_TIME_PICKER_LOCATOR = 'date_time_picker'
export const WANTS_SUBMIT_BUTTON_LOCATOR = 'wants_submit_button'
export const PROFILE_INFO_INPUT_ACCESSIBILITY_LABEL = 'profile_info_input'
