/*
 * Holds the drawings of the survey options as SVG path data with theme colour names, looked up by
 * option type.
 */
import type {ColorName} from '~/shared/ui/uikit'

/**
 * Each eye starts with an absolute `M`, and so does each mouth, so the two texts can simply be
 * joined.
 */
const EYES = 'M17 19v2M31 19v2'
const THUMB_UP = 'M14 22v12M19 33V23l5-10c3 0 3 4 2 8h6c2 0 3 1 2.5 3l-2 7c-.5 1.5-1 2-3 2z'
/**
 * `THUMB_UP` mirrored about y = 24: an absolute y becomes 48 − y, so 33 turns into 15, and
 * relative vertical steps change sign.
 */
const THUMB_DOWN = 'M14 26V14M19 15v10l5 10c3 0 3-4 2-8h6c2 0 3-1 2.5-3l-2-7c-.5-1.5-1-2-3-2z'

/** By option type: white strokes on a coloured disc, in a box of 48 × 48. */
export const SURVEY_PICTURES: Record<string, {color: ColorName; strokes: string}> = {
  NEGATIVE: {color: 'error300', strokes: `${EYES}M16 33q8-8 16 0`},
  NEUTRAL: {color: 'warning500', strokes: `${EYES}M17 31h14`},
  POSITIVE: {color: 'success500', strokes: `${EYES}M15 29q9 10 18 0`},
  COMPLETED: {color: 'zelkoBrand', strokes: 'M24 35C6 24 16 10 24 19c8-9 18 5 0 16z'},
  LIKE: {color: 'success500', strokes: THUMB_UP},
  DISLIKE: {color: 'error300', strokes: THUMB_DOWN},
  SINGLE: {color: 'blue500', strokes: 'M17 14h14v20H17zM22 21h4'},
  MANY: {color: 'purple500', strokes: 'M14 19h13v16H14zM20 13h14v16'},
  CHECK: {color: 'success500', strokes: 'M15 25l6 6 12-13'},
  CROSS: {color: 'error300', strokes: 'M17 17l14 14M31 17L17 31'},
}
