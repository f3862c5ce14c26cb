import {os} from '~/platform/os'
import {colors} from './colors'
import {fontsM, fontsS} from './fonts'
import {oldFonts} from './oldFonts'
import {currentScreenBreakpoint} from './screenBreakpoint'
import {shadows} from './shadows'
import {breakpoints, grids, opacity, radius, spaces} from './sizes'

/** Every visual constant of the kit. Unlike the theme it knows no insets, and `ThemeProvider` can't replace anything in it. */
export const TOKENS = {
  colors,
  opacity,
  shadows,
  breakpoints: os.select(breakpoints),
  spaces,
  radius,
  grids,
  fonts: {s: fontsS, m: fontsM},
  oldFonts: {s: os.select(oldFonts.s), m: os.select(oldFonts.m)},
  /** That of the screen as it was when the kit was loaded. */
  grid: grids[currentScreenBreakpoint()],
} as const
