import {accountAtom} from '@vandro/ke-common/account/accountState'

/** A first page is on its way, or the filter that it waits for is being saved. */
export const isLoadingOrdersAtom = accountAtom(false)

export const isRefreshingOrdersAtom = accountAtom(false)

export const isLoadingMoreOrdersAtom = accountAtom(false)

/** The row of quick filters shows its loading panel: a quick filter is being saved, or a first page loaded. */
export const isSavingQuickFiltersAtom = accountAtom(false)

/** Orders that the specialist has opened before come first. */
export const isHistoryFirstAtom = accountAtom(false)

export const isBoardFocusedAtom = accountAtom(false)

export const isHeaderCollapsedAtom = accountAtom(true)

/** The page from which the board or the map was opened. */
export const boardOriginAtom = accountAtom<string | null>(null)
