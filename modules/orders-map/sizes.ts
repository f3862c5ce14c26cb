import {FULLTEXT_SEARCH_HEIGHT} from '~/modules/orders-search'
import type {StyleSheetParams} from '~/shared/ui/uikit'
import {CONSTRAINTS} from '~/shared/ui/uikit-rke'

export const TOP_BLOCK_PADDING_VERTICAL = 10

/** What the map shows is what is searched, so it ends about where the collapsed sheet begins. */
export const MAP_HEIGHT = CONSTRAINTS.WINDOW_HEIGHT * 0.77

export const BOTTOM_SHEET_COLLAPSED_HEIGHT = CONSTRAINTS.WINDOW_HEIGHT * 0.25

/** Taken by the buttons above the collapsed sheet. The open one covers them whole, and not halfway. */
export const FLOATING_BUTTONS_HEIGHT = 64

/** Stays free above the open sheet, so that the way back to the list can be seen. */
export const BOTTOM_SHEET_TOP_OFFSET =
  CONSTRAINTS.STATUS_BAR_HEIGHT + FULLTEXT_SEARCH_HEIGHT + 2 * TOP_BLOCK_PADDING_VERTICAL

/** Of a button that floats just above the collapsed sheet. */
export const floatingAboveSheet = ({radii, shadows, spaces}: StyleSheetParams['theme']) =>
  ({
    position: 'absolute',
    bottom: BOTTOM_SHEET_COLLAPSED_HEIGHT + spaces[4],
    borderRadius: radii.s,
    ...shadows.cardL,
  }) as const
