import {StyleSheet} from 'react-native'
import type {Breakpoint} from '../tokens/sizes'
import type {Theme} from './Theme'

export interface StyleSheetParams {
  theme: Theme
  currentBreakpoint: Breakpoint
}

/** Call it once, beside the component, and hand the result to `useStyleSheet`. */
export function createStyleSheet<Styles extends StyleSheet.NamedStyles<Styles>>(
  describe: (params: StyleSheetParams) => Styles & StyleSheet.NamedStyles<Record<string, unknown>>,
) {
  return (params: StyleSheetParams): Styles => StyleSheet.create<Styles>(describe(params))
}
