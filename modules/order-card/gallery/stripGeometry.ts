import {TOKENS} from '~/shared/ui/uikit/tokens/TOKENS'

export const GALLERY_PADDING = TOKENS.spaces.m[6]

export interface StripSizes {
  /** The side of a photo. */
  photo: number
  /** From one photo to the next. */
  step: number
}

export function stripSizes(windowWidth: number): StripSizes {
  const photo = windowWidth - 2 * GALLERY_PADDING
  return {photo, step: photo + GALLERY_PADDING / 2}
}

/** The next photo is in front once the strip has moved more than half a step. */
export function frontIndexAt(offset: number, step: number) {
  'worklet'
  return Math.max(Math.ceil((offset - step / 2) / step), 0)
}

/** A photo is highest `GALLERY_PADDING` past the front, and lower by as much with each step from there. */
export function scaleTransform(offset: number, index: number, {photo, step}: StripSizes) {
  'worklet'
  const steps = Math.abs(offset - GALLERY_PADDING - index * step) / step
  return 1 - (steps * GALLERY_PADDING) / photo
}
