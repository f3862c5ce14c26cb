/*
 * Draws its children as short text in a rounded, coloured box. The size picks both the box
 * measures and the font, and the variant picks the background and the text colour as a pair, which
 * the theme then resolves for the box.
 */
import type {PropsWithChildren} from 'react'
import {type StyleProp, View, type ViewStyle} from 'react-native'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {useTheme} from '../../theme/useTheme'
import {Typography} from '../Typography/Typography'

/**
 * The keys must match the size entries of the style sheet, since one `size` is looked up in both.
 */
const FONTS = {s: 'BodyXSMedium', m: 'BodyS', l: 'HeadingS'} as const

/**
 * Names from the theme, not colour values, so a counter follows a change of theme.
 */
const VARIANTS = {
  primaryBrand: {background: 'decorBrand', text: 'textInvertedPrimary'},
  secondary: {background: 'backgroundSecondary', text: 'textHint'},
  tertiaryRed: {background: 'backgroundPrimary', text: 'accentRedText'},
  tertiaryGrey: {background: 'backgroundPrimary', text: 'textHint'},
} as const

export interface CounterProps extends PropsWithChildren {
  size?: keyof typeof FONTS
  variant?: keyof typeof VARIANTS
  style?: StyleProp<ViewStyle>
  testID?: string
}

/** A number in a pill. */
export function Counter({
  size = 'm',
  variant = 'primaryBrand',
  testID = 'uiCounterContainer',
  style,
  children,
}: CounterProps) {
  const {colors} = useTheme()
  const styles = useStyleSheet(styleSheet)
  const {background, text} = VARIANTS[variant]
  // `accessible` makes the box and its text one element for a screen reader. The host's `style`
  // comes last and can override even the variant's background.
  return (
    <View
      accessible
      testID={testID}
      style={[styles.pill, styles[size], {backgroundColor: colors[background]}, style]}
    >
      <Typography testID="uiCounterText" font={FONTS[size]} color={text}>
        {children}
      </Typography>
    </View>
  )
}

/**
 * In each size the least width equals the least height and the radius is half of it. At 's', 20 by
 * 20 with radius 10, a single digit sits in a circle, and a longer number widens it to a pill.
 */
const styleSheet = createStyleSheet(({theme}) => ({
  pill: {alignItems: 'center', justifyContent: 'center', ...theme.INTERNAL_highlightStyle},
  s: {minHeight: 20, minWidth: 20, borderRadius: 10, paddingVertical: 1, paddingHorizontal: 4},
  m: {minHeight: 24, minWidth: 24, borderRadius: 12, paddingVertical: theme.spaces[1], paddingHorizontal: 6},
  l: {minHeight: 40, minWidth: 40, borderRadius: 20, padding: theme.spaces[2]},
}))
