/*
 * Turns a chip's size, variant and disabled flag into the style list of its box and the colour of
 * its text. The sheet holds the measures of the three sizes, the variant picks the colour names,
 * and the theme turns the background's name into a colour.
 */
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {useTheme} from '../../theme/useTheme'
import {TOKENS} from '../../tokens/TOKENS'
import {getStyleByVariant} from '../Button/getStyleByVariant'
import type {ChipProps} from './chipProps'

export function useChipStyles({
  size = 'm',
  variant = 'secondary',
  disabled,
}: Pick<ChipProps, 'size' | 'variant' | 'disabled'>) {
  const {colors} = useTheme()
  const sheet = useStyleSheet(styleSheet)
  const {backgroundColor, textColor} = getStyleByVariant(variant)
  // The opacity lies on the box, so a disabled chip's text and icons are dimmed with it.
  const fill = {backgroundColor: colors[backgroundColor], opacity: disabled ? TOKENS.opacity.disabled : 1}
  return {styles: [sheet.box, fill, sheet[size]], textColor, /** @unreached */ backgroundColor}
}

const styleSheet = createStyleSheet(({theme: {spaces, radii}}) => ({
  box: {overflow: 'hidden', justifyContent: 'center'},
  s: {minHeight: 32, paddingHorizontal: spaces[2], borderRadius: radii.s},
  m: {minHeight: 40, paddingHorizontal: spaces[2], borderRadius: radii.s},
  l: {minHeight: 56, paddingHorizontal: spaces[4], borderRadius: radii.m},
}))
