/*
 * Holds the measures of the two button sizes and picks between them by the screen's breakpoint,
 * which is read anew at each call.
 */
import {currentScreenBreakpoint} from '../../tokens/screenBreakpoint'
import {TOKENS} from '../../tokens/TOKENS'

export type ButtonSize = 's' | 'm'

const SIZES = {
  s: {height: 40, radius: 's', font: 'HeadingXXS', paddingHorizontal: TOKENS.spaces.m[3]},
  m: {height: 60, radius: 'm', font: 'HeadingXS', paddingHorizontal: TOKENS.spaces.m[4]},
} as const

/** On a small screen every button is small, unless it opts out. */
export function adaptButtonSize(size: ButtonSize, disableAdaptive = false): ButtonSize {
  return disableAdaptive || currentScreenBreakpoint() === 'm' ? size : 's'
}

export function getButtonSizedProperties(size: ButtonSize, disableAdaptive = false) {
  return SIZES[adaptButtonSize(size, disableAdaptive)]
}

/**
 * Answers for a button that adapts: "m" gives 60 at breakpoint "m" and 40 at any other.
 */
export const getButtonHeightBySize = (size: ButtonSize): number => getButtonSizedProperties(size).height
