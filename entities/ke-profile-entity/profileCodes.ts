/** The codes of the profile tab's sections. */
export const PROFILE_ITEM_GENERAL_INFO = 'general_info'
export const PROFILE_ITEM_UGC2 = 'ugc2'
export const PROFILE_ITEM_GEO = 'regions_info'
export const SPECIALTIES_VIEW = 'specialties_editor_view_mode'
export const PROFILE_GALLERY = 'gallery'
export const PROFILE_PORTFOLIO = 'portfolio'
export const PROFILE_OIO = 'oio'
export const PROFILE_STATS = 'profile_stats'

/** An item that opens its link, on the tab and on the contacts screen alike. */
export const PROFILE_WEB_VIEW = 'link'

/** The codes of the contacts screen's items. */
export const EDIT_NAME_CODE = 'name'
export const PROFILE_PHONE = 'phone'
export const PROFILE_BD = 'bdt'

/** No screen reaches it. */
export const ProfileTextFields = {ugc2: PROFILE_ITEM_UGC2} as const

/** Values of the profile route's `actionParam`: each opens one of its sheets. */
export const ACTION_MODAL_CHANGE_AVATAR = 'ACTION_MODAL_CHANGE_AVATAR'
export const ACTION_MODAL_REFERRAL = 'ACTION_MODAL_REFERRAL'

export const SettingItemType = {
  CUSTOM: 'custom',
  GROUP: 'group',
  TOGGLE: 'toggle',
  TOGGLE_LIST: 'toggle_list',
  TIME_RANGE: 'time_range',
} as const

export const SETTING_SAVING_ERROR_TEXT = 'Что-то пошло не так. Нам не удалось сохранить последние изменения.'

export const SuspendProfileResponseResult = {OK: 'ok', ERROR: 'error'} as const

/** No screen reaches it. */
export const ProfileSuspensionStatus = {SUSPENDED: 'suspended', REQUESTED: 'requested'} as const

/** Values of `wants` in the profile's status. */
export const ProfileWantsStatuses = {CANT_CHANGE: -2, DOESNT_TAKE_ORDERS: -1, TAKES_ORDERS: 1} as const

/** The kinds of the questionnaire's notices. */
export const NotificationTypes = {WARNING: 'warning', INFO: 'info'} as const

/** The notices that a specialist may close for good. */
export const PROFILE_NOTIFICATION_ID = {
  PROFILE_SERVICES_UNCONFIGURED_WARNING: 'PROFILE_SERVICES_UNCONFIGURED_WARNING',
} as const

/** No screen reaches it. */
export const TmlDiagramType = {TML_LEVEL: 'TML_LEVEL', ZAYAVKA_COUNT: 'ZAYAVKA_COUNT'} as const
