export const SEPARATOR_WIDTH = 40

/** A release this strong turns the page however short the drag was. */
const MOVE_DELTA = 0.7
const OFFSET_TRESHHOLD = 60
const RUBBER_BAND = 1 / 3

interface PageWindow {
  itemsToStoreBefore: number
  itemsToStoreAfter: number
  currentIndex: number
}

/** The items that are mounted, each with its index in the whole list. */
export function getDisplayedItems<Item>({
  items,
  itemsToStoreBefore,
  itemsToStoreAfter,
  currentIndex,
}: PageWindow & {items: readonly Item[]}) {
  const first = Math.max(0, currentIndex - itemsToStoreBefore)
  return items
    .slice(first, currentIndex + itemsToStoreAfter + 1)
    .map((value, place) => ({index: first + place, value}))
}

/** How many places stay empty before and after the mounted items. */
export function getGalleryFillersCount({
  itemsToStoreBefore,
  itemsToStoreAfter,
  currentIndex,
  length,
}: PageWindow & {length: number}) {
  return {
    start: Math.max(0, currentIndex - itemsToStoreBefore),
    end: Math.max(0, length - 1 - currentIndex - itemsToStoreAfter),
  }
}

export interface StripState {
  isFirst: boolean
  isLast: boolean
  /** How far the strip stands to the right of its resting place. */
  shift: number
}

/** The strip follows a drag, and resists one that leads beyond its ends: at the last photo from the second move on. */
export function shiftByDrag({isFirst, isLast, shift}: StripState, displacement: number) {
  'worklet'
  const isBeyondEnd = (isFirst && displacement > 0) || (isLast && shift < 0)
  return isBeyondEnd ? displacement * RUBBER_BAND : displacement
}

/** -1 for the previous photo, 1 for the next, 0 to snap back. The velocity is positive to the right. */
export function stepOnRelease({isFirst, isLast, shift}: StripState, velocity: number) {
  'worklet'
  const isFling = Math.abs(velocity) > MOVE_DELTA
  if (!isFling && Math.abs(shift) <= OFFSET_TRESHHOLD) return 0
  const isBack = (isFling ? velocity : shift) > 0
  if (isBack) return isFirst ? 0 : -1
  return isLast ? 0 : 1
}

/** The bar crosses the page a little faster than the strip, and so always covers the seam between two photos. */
export function separatorOffset(stripOffset: number, pageWidth: number) {
  'worklet'
  if (!pageWidth) return 0
  const wholePages = Math.abs(Math.trunc(stripOffset / pageWidth))
  return (stripOffset / pageWidth + wholePages) * (pageWidth + SEPARATOR_WIDTH)
}
