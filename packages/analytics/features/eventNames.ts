/** Sent when a bottom tab gains focus. */
export const NavigationAnalyticsType = {
  NEW_ORDERS_OPEN: 'NewOrdersTabOpen',
  MY_ORDERS_OPEN: 'MyOrdersTabOpen',
  BALANCE_OPEN: 'BalanceTabOpen',
  PROFILE_OPEN: 'ProfileTabOpen',
  SUPPORT_OPEN: 'SupportTabOpen',
} as const

export const ModalAnalyticsType = {
  MODAL_CLOSE: 'ModalClose',
  MODAL_BUTTON_CLICK: 'ModalButtonClick',
  MODAL_SUBMIT_ERROR: 'ModalSubmitError',
  MODAL_PAYMENT_OPEN: 'PaymentOpen',
} as const

/** Where an order's screen was opened from. */
export const OrderScreenNavigationSource = {
  BOARD: 'board',
  PUSH: 'push',
  EMAIL: 'email',
  CHAT: 'chat',
} as const

export const OrderScreenNavigationBoardType = {NEW: 'new', MAP: 'map', HISTORY: 'history'} as const
