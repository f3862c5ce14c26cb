/*
 * Lets the phone's list keep its place and reports a drag as the specialist's scroll.
 */
import type {UseTurnedList} from './contract'

/**
 * Within 10 of its start, the list scrolls to new rows instead.
 */
const KEEP_PLACE = {minIndexForVisible: 0, autoscrollToTopThreshold: 10}

export const useTurnedList: UseTurnedList = (_list, onUserScroll) => ({
  keyboardDismissMode: 'on-drag',
  maintainVisibleContentPosition: KEEP_PLACE,
  onScrollBeginDrag: onUserScroll,
})
