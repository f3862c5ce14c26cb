const SMALL = 6
const MEDIUM = 8
const LARGE = 10

/** The current slide's dot moves between these two of the seven positions. */
export const LEFTMOST_CURRENT_SLIDE_POSITION = 2
export const RIGHTMOST_CURRENT_SLIDE_POSITION = 4

export interface CirclePlace {
  /** The dot's own position, from 0 to 6. */
  indexInArray: number
  slidesNumber: number
  currentSlide: number
  currentSlideOnPosition: number
}

/** `empty` is a dot that stands for no slide. */
export function determineCircleParams({
  indexInArray: position,
  slidesNumber,
  currentSlide,
  currentSlideOnPosition,
}: CirclePlace) {
  if (position === currentSlideOnPosition) return {size: LARGE, empty: false, dark: true}

  const slide = currentSlide - currentSlideOnPosition + position
  if (position < LEFTMOST_CURRENT_SLIDE_POSITION) {
    return {size: position === 0 ? SMALL : MEDIUM, empty: slide < 0, dark: false}
  }
  if (position <= RIGHTMOST_CURRENT_SLIDE_POSITION) return {size: LARGE, empty: false, dark: false}

  const {larger, smaller, slidesBeyond} =
    position === 5
      ? {larger: LARGE, smaller: MEDIUM, slidesBeyond: 2}
      : {larger: MEDIUM, smaller: SMALL, slidesBeyond: 1}
  // Two slides before the end both are still as large as in the middle.
  const isLarger = slide + slidesBeyond < slidesNumber || currentSlide === slidesNumber - 3
  return {size: isLarger ? larger : smaller, empty: slide >= slidesNumber, dark: false}
}
