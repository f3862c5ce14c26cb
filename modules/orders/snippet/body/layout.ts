import {CONSTRAINTS} from '~/shared/ui/uikit-rke/styles/CONSTRAINTS'

export const ORDER_SNIPPET_HORIZONTAL_PADDING = 16

/** Of a card as wide as the window. */
export const SNIPPET_CONTENT_WIDTH = CONSTRAINTS.WINDOW_WIDTH - 2 * ORDER_SNIPPET_HORIZONTAL_PADDING

/** Of a card in a sideways strip: the next one peeps in. */
export const CROSS_SELL_SNIPPET_WIDTH = CONSTRAINTS.WINDOW_WIDTH * 0.8

/** The gap below every row of the board. */
export const BOARD_ITEMS_MARGIN = 8
