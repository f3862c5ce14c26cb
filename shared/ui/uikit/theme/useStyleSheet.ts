import {useScreenBreakpoint} from '../tokens/screenBreakpoint'
import type {Breakpoint} from '../tokens/sizes'
import type {StyleSheetParams} from './createStyleSheet'
import type {Theme} from './Theme'
import {useTheme} from './useTheme'

const sheetsOfTheme = new WeakMap<Theme, Record<Breakpoint, WeakMap<object, unknown>>>()

/** A sheet is made once for a theme and a breakpoint, however many rows of a list ask for it. */
export function useStyleSheet<Sheet>(make: (params: StyleSheetParams) => Sheet): Sheet {
  const theme = useTheme()
  const currentBreakpoint = useScreenBreakpoint()
  const sheets = sheetsOf(theme)[currentBreakpoint]
  if (!sheets.has(make)) sheets.set(make, make({theme, currentBreakpoint}))
  return sheets.get(make) as Sheet
}

function sheetsOf(theme: Theme) {
  const known = sheetsOfTheme.get(theme)
  if (known) return known
  const sheets = {s: new WeakMap<object, unknown>(), m: new WeakMap<object, unknown>()}
  sheetsOfTheme.set(theme, sheets)
  return sheets
}
