import {TOKENS} from '~/shared/ui/uikit/tokens/TOKENS'
import {CONSTRAINTS} from '~/shared/ui/uikit-rke/styles/CONSTRAINTS'

export const GALLERY_PADDING = TOKENS.spaces.m[6]
export const IMAGE_SIZE = CONSTRAINTS.WINDOW_WIDTH - 2 * GALLERY_PADDING
const BASE_SCROLL_OFFSET = GALLERY_PADDING
/** From one photo to the next. */
export const REPEATED_SCROLL_OFFSET = IMAGE_SIZE + GALLERY_PADDING / 2

export const calculateGalleryScrollViewSnapOffsets = (count: number) =>
  Array.from({length: count}, (_, index) => index * REPEATED_SCROLL_OFFSET)

/** The next photo is in front once the strip has moved more than half a step. */
export function frontIndexAt(offset: number) {
  'worklet'
  return Math.max(Math.ceil((offset - REPEATED_SCROLL_OFFSET / 2) / REPEATED_SCROLL_OFFSET), 0)
}

/** A photo loses `GALLERY_PADDING` of its height with each step that it lies from the front. */
export function scaleTransform(offset: number, index: number) {
  'worklet'
  const steps =
    Math.abs(offset - BASE_SCROLL_OFFSET - index * REPEATED_SCROLL_OFFSET) / REPEATED_SCROLL_OFFSET
  return 1 - (steps * GALLERY_PADDING) / IMAGE_SIZE
}
