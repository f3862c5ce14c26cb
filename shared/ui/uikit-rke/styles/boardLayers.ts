export const ORDERS_BOARD_Z_INDEXES = {
  ordersNavbar: 2,
  snippetGalleryBlackout: 2,
  snippetGalleryCounter: 3,
  gotPrizeAnimatedComponent: 3,
  snippetHideSnackbar: 5,
  snippetFirstBadge: 10,
  ordersHeaderOverlayed: 10,
  toolTip: 999999,
} as const

export const VIEWED_SNIPPET_OPACITY = 0.6
