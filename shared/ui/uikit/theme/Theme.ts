import type {WindowInsets} from '../insets/windowInsets'
import type {Colors} from '../tokens/colors'
import type {OldFonts} from '../tokens/oldFonts'
import type {TOKENS} from '../tokens/TOKENS'

type Tokens = typeof TOKENS

/** The tokens for this screen's size. */
export interface Theme {
  colors: Colors
  breakpoints: Tokens['breakpoints']
  radii: Tokens['radius']
  spaces: Tokens['spaces']['m']
  shadows: Tokens['shadows']
  grids: Tokens['grid']
  fonts: Tokens['fonts']['m']
  oldFonts: OldFonts
  /** Only in highlight mode. A kit component adds it to the style of its main element. */
  INTERNAL_highlightStyle?: {borderWidth: number; borderColor: string}
  insets: WindowInsets
}
