export {Button} from '../Button'
export {Typography, type TypographyProps} from '../components/Typography/Typography'
export type {TypographyColor, TypographyFont} from '../components/Typography/textStyles'
export {
  useFullScreenBottomSheetHeightWithWindowInsets,
  useFullScreenHeightWithWindowInsets,
} from '../insets/fullScreenHeight'
export {NavigationBarPlaceholder} from '../insets/NavigationBarPlaceholder'
export {useWindowInsets} from '../insets/useWindowInsets'
export {
  useWindowAdditionalInsetsData,
  WindowAdditionalInsetsProvider,
} from '../insets/WindowAdditionalInsetsProvider'
export {createStyleSheet, type StyleSheetParams} from '../theme/createStyleSheet'
export type {Theme} from '../theme/Theme'
export {ThemeProvider} from '../theme/ThemeProvider'
export {useStyleSheet} from '../theme/useStyleSheet'
export {useTheme} from '../theme/useTheme'
export type {ColorName} from '../tokens/colors'
export {getFonts, type OldFontName} from '../tokens/oldFonts'
export {getScreenBreakpoint, useScreenBreakpoint} from '../tokens/screenBreakpoint'
export type {Breakpoint} from '../tokens/sizes'
export {TOKENS} from '../tokens/TOKENS'
