import clamp from 'lodash/clamp'
import {useEffect, useState} from 'react'
import {LEFTMOST_CURRENT_SLIDE_POSITION, RIGHTMOST_CURRENT_SLIDE_POSITION} from './determineCircleParams'

const EMBOLDENED_MS = 125

interface CurrentDot {
  slide: number
  position: number
  /** The position that the slide came from: dark for a moment, so that a move shows even where the dot stays. */
  emboldened?: number
}

export function useCurrentDot(slide: number) {
  const [dot, setDot] = useState<CurrentDot>({slide: 0, position: LEFTMOST_CURRENT_SLIDE_POSITION})

  if (slide !== dot.slide) {
    const direction = Math.sign(slide - dot.slide)
    const position = clamp(
      dot.position + direction,
      LEFTMOST_CURRENT_SLIDE_POSITION,
      RIGHTMOST_CURRENT_SLIDE_POSITION,
    )
    setDot({slide, position, emboldened: position - direction})
  }

  useEffect(() => {
    if (dot.emboldened === undefined) return
    const timer = setTimeout(() => setDot({...dot, emboldened: undefined}), EMBOLDENED_MS)
    return () => clearTimeout(timer)
  }, [dot])

  return dot
}
