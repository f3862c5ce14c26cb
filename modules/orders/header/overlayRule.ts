/** So near the top the list's own header is in sight, or nearly so. */
const OFFSET_THRESHOLD = 250

/** A shorter movement is no change of direction. */
const SCROLL_THRESHOLD = 50

interface OverlayState {
  isShown: boolean
  offset: number
  /** Since the list was near its top, or the overlay last shown or hidden; downwards is positive. */
  moved: number
}

export const OVERLAY_AT_START: OverlayState = {isShown: false, offset: 0, moved: 0}

/** The overlay comes when the specialist scrolls up far down the list, and goes on the way down or near the top. */
export function overlayAfterScroll(last: OverlayState, offset: number): OverlayState {
  'worklet'
  const moved = last.moved + offset - last.offset
  if (offset <= OFFSET_THRESHOLD) return {isShown: false, offset, moved: 0}
  if (Math.abs(moved) <= SCROLL_THRESHOLD) return {isShown: last.isShown, offset, moved}
  return {isShown: moved < 0, offset, moved: 0}
}
