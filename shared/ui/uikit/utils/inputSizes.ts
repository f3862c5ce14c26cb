/*
 * Maps an input's size to its font, paddings, radius and label offset, and settles which size
 * applies. These are two steps: to follow the screen, resolve the size first and then look it up,
 * as the lookup knows nothing of the screen.
 */
import {currentScreenBreakpoint} from '../tokens/screenBreakpoint'
import {TOKENS} from '../tokens/TOKENS'

export type InputSize = 'base' | 'small'

const BASE = {
  ...TOKENS.oldFonts.m.BodyL,
  font: 'BodyL',
  paddingVertical: 18,
  paddingHorizontal: 20,
  borderRadius: TOKENS.radius.m,
  label: {top: 10},
} as const

const SMALL = {
  ...TOKENS.oldFonts.m.BodyMCompact,
  font: 'BodyMCompact',
  paddingVertical: 14,
  paddingHorizontal: 12,
  borderRadius: TOKENS.radius.s,
  label: {top: 6},
} as const

/**
 * Without a size this gives the base set.
 */
export const getInputParamsBySize = (size?: InputSize) => (size === 'small' ? SMALL : BASE)

/** On a small screen every input is small, unless it opts out. */
export function getActualInputSizeByBreakpoint({
  size,
  disableAdaptive,
}: {
  size: InputSize
  disableAdaptive?: boolean
}): InputSize {
  return !disableAdaptive && currentScreenBreakpoint() === 's' ? 'small' : size
}
