import type {Size} from '~/platform/screen/contract'

/** What is left of a picture that has been dragged down by the page's full height. */
const MIN_SCALE = 0.5

/** A narrow picture is brought to the page's height, up or down; a wide one is only ever made smaller. */
export function fitPicture(natural: Size, page: Size): Size {
  const {width, height} = natural
  if (height / page.height > width / page.width)
    return {width: (width * page.height) / height, height: page.height}
  if (width > page.width) return {width: page.width, height: (height * page.width) / width}
  return natural
}

/** How far a picture can leave the centre on one axis before a gap opens at the page's edge. */
export function slack(pictureLength: number, pageLength: number) {
  'worklet'
  return Math.max(0, (pictureLength - pageLength) / 2)
}

/** The nearest offset without a gap; the centre for a picture that is no larger than the page. */
export function settledOffset(offset: number, pictureLength: number, pageLength: number) {
  'worklet'
  const limit = slack(pictureLength, pageLength)
  return limit && Math.min(limit, Math.max(-limit, offset))
}

export function swipeProgress(travelDown: number, pageHeight: number) {
  'worklet'
  const progress = MIN_SCALE + ((1 - MIN_SCALE) * (pageHeight - travelDown)) / pageHeight
  return Math.min(1, Math.round(progress * 1000) / 1000)
}

interface PinchAxis {
  pageLength: number
  startFocal: number
  startOffset: number
  focal: number
}

/** The offset that keeps under the fingers the point which lay there when the pinch began. */
export function pinchedOffset({pageLength, startFocal, startOffset, focal}: PinchAxis, factor: number) {
  'worklet'
  const centre = pageLength / 2
  return focal - centre - factor * (startFocal - centre - startOffset)
}

export type Pan = Record<'translationX' | 'translationY' | 'velocityX' | 'velocityY', number>

export function hasDirection({translationX, translationY, velocityX, velocityY}: Pan) {
  'worklet'
  return Boolean(translationX || translationY || velocityX || velocityY)
}

export function isHorizontal({translationX, translationY, velocityX, velocityY}: Pan) {
  'worklet'
  return Math.abs(velocityX) > Math.abs(velocityY) || Math.abs(translationX) > Math.abs(translationY)
}
