import {type PropsWithChildren, useMemo} from 'react'
import {useWindowInsets} from '../insets/useWindowInsets'
import {currentScreenBreakpoint} from '../tokens/screenBreakpoint'
import {TOKENS} from '../tokens/TOKENS'
import {INTERNAL_highlightStyle, mixTextHighlightStyles} from './highlight'
import {INTERNAL_highlightColors} from './highlightColors'
import type {Theme} from './Theme'
import {ThemeContext} from './useTheme'

export interface ThemeProviderProps extends PropsWithChildren {
  /** Replaces whole fields of the theme, all but `insets`. */
  theme?: Partial<Theme>
  /** A debugging aid: repaints and frames whatever is drawn from the kit. */
  _internal_isHighlightOn?: boolean
}

export function ThemeProvider({theme, _internal_isHighlightOn = false, children}: ThemeProviderProps) {
  const base = useMemo(() => buildBaseTheme(_internal_isHighlightOn), [_internal_isHighlightOn])
  const insets = useWindowInsets()
  // Nearly everything on screen reads the theme: a new record draws the whole app again.
  const value = useMemo(() => ({...base, ...theme, insets}), [base, theme, insets])
  return <ThemeContext value={value}>{children}</ThemeContext>
}

/** Made once: the sizes stay those of the start, also when the phone unfolds. */
function buildBaseTheme(isHighlightOn: boolean): Omit<Theme, 'insets'> {
  const breakpoint = currentScreenBreakpoint()
  const base = {
    colors: TOKENS.colors,
    breakpoints: TOKENS.breakpoints,
    radii: TOKENS.radius,
    spaces: TOKENS.spaces[breakpoint],
    shadows: TOKENS.shadows,
    grids: TOKENS.grids[breakpoint],
    fonts: TOKENS.fonts[breakpoint],
    oldFonts: TOKENS.oldFonts[breakpoint],
  }
  if (!isHighlightOn) return base
  return {
    ...base,
    colors: INTERNAL_highlightColors,
    fonts: mixTextHighlightStyles(base.fonts),
    oldFonts: mixTextHighlightStyles(base.oldFonts),
    INTERNAL_highlightStyle,
  }
}
