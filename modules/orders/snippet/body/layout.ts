import {CONSTRAINTS} from '~/shared/ui/uikit-rke/styles/CONSTRAINTS'

export const ORDER_SNIPPET_HORIZONTAL_PADDING = 16

/** For analytics: how much of a text could be read. */
export const SNIPPET_CONTENT_WIDTH = CONSTRAINTS.WINDOW_WIDTH - 2 * ORDER_SNIPPET_HORIZONTAL_PADDING

/** What a card in a sideways strip has of the window: the next one peeps in. */
export const CROSS_SELL_SNIPPET_SHARE = 0.8

/** The gap below every row of the board. */
export const BOARD_ITEMS_MARGIN = 8
