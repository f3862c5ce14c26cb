import type {OldFontName} from '../../tokens/oldFonts'
import {currentScreenBreakpoint} from '../../tokens/screenBreakpoint'

const BOLD_FONTS: Partial<Record<string, OldFontName>> = {
  BodyXL: 'BodyXLSemiBold',
  BodyL: 'BodyLSemiBold',
  BodyM: 'BodyMSemiBold',
  BodyMCompact: 'BodyMCompactSemiBold',
  BodyS: 'BodySSemiBold',
  // Has no bold counterpart, but without an entry the text would grow to the default font.
  BodyXS: 'BodyXS',
}

export const getBaseFont = (): OldFontName => (currentScreenBreakpoint() === 's' ? 'BodyM' : 'BodyL')

/** Nothing for a font without a bold counterpart, such as a heading's: emphasis then gets the default font. */
export const getBoldFont = (font: OldFontName) => BOLD_FONTS[font.replace(/SemiBold$/, '')]
