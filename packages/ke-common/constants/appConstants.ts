/** The app's name as the servers know it. */
export const APP_NAME = 'RNMOBKE'

export const HTTP_CODE_FORBIDDEN = 403

export const CONTAINER_TYPE_MSNGR_ADMIN_PREP = 'MSNGR_ADMIN_PREP'
export const CONTAINER_TYPE_MSNGR_PREP_CLIENT = 'MSNGR_PREP_CLIENT'
export const CONTAINER_TYPE_MSNGR_ADMIN_CLIENT = 'MSNGR_ADMIN_CLIENT'
export const CONTAINER_TYPE_MSNGR_SUPPORT_CHAT = 'INTERCOM_ADMIN_ANON'

/** The source of an installation that the attribution knows nothing about. */
export const CONVERSION_SOURCE_DEFAULT = '(direct)'

/** Of the list of messengers. */
export const PAGE_SIZE = 20

/** Of an address that is known no better than by its metro station. It is not shown on a map. */
export const METRO_ADDRESS_ACCURACY = '50'

export const UNKNOWN_ERROR_TEXT = 'К сожалению, что-то пошло не так ('
export const SUPPORT_TITLE = 'Поддержка'
export const SUSPENDED_PROFILE_TITLE = 'Анкета отключена'
export const MY_CHATS_LABEL = 'Чаты'
export const FAQ_TITLE = 'Справка Зелко'
export const APP_INFO_TITLE = 'О приложении'
