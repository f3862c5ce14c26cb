/*
 * Gives a button its outer style: box, background and the fading of a disabled one. The sheet
 * holds a ready box for each pair of size and shape, and the hook picks one by a key that it puts
 * together.
 */
import type {ViewStyle} from 'react-native'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {TOKENS} from '../../tokens/TOKENS'
import {type ButtonVariant, getStyleByVariant} from './getStyleByVariant'
import {adaptButtonSize, type ButtonSize, getButtonSizedProperties} from './sizes'

interface ButtonLook {
  variant: ButtonVariant
  size: ButtonSize
  disableAdaptive: boolean
  isIconButton: boolean
  disabled: boolean
}

export function useButtonStyles({variant, size, disableAdaptive, isIconButton, disabled}: ButtonLook) {
  const styles = useStyleSheet(buttonStyles)
  const shape = isIconButton ? 'Square' : 'Wide'
  // Size "m" without `disableAdaptive` on a small screen gives the key `sWide`, or `sSquare` for
  // an icon.
  return [
    styles[`${adaptButtonSize(size, disableAdaptive)}${shape}`],
    styles[getStyleByVariant(variant).backgroundColor],
    disabled && styles.disabled,
  ]
}

const buttonStyles = createStyleSheet(({theme}) => {
  function box(size: ButtonSize, isSquare: boolean): ViewStyle {
    // `true` turns the adapting off here, because the hook has already done it in choosing the
    // key. Otherwise `mWide` would be 40 high on a small screen, and `disableAdaptive` would have
    // no effect.
    const {height, radius, paddingHorizontal} = getButtonSizedProperties(size, true)
    // A wide box has only a least height, so a label of two lines or a subtitle can stretch it; a
    // square one is fixed.
    return {
      justifyContent: 'center',
      overflow: 'hidden',
      borderRadius: theme.radii[radius],
      ...(isSquare
        ? {width: height, height, alignItems: 'center'}
        : {minHeight: height, paddingVertical: 2, paddingHorizontal}),
      ...theme.INTERNAL_highlightStyle,
    }
  }
  // The keys are looked up by computed name: size and shape for the boxes, the background names of
  // `getStyleByVariant` for the colours. Rename them only together.
  return {
    sWide: box('s', false),
    mWide: box('m', false),
    sSquare: box('s', true),
    mSquare: box('m', true),
    controlPrimaryBrand: {backgroundColor: theme.colors.controlPrimaryBrand},
    controlPrimary: {backgroundColor: theme.colors.controlPrimary},
    controlSecondary: {backgroundColor: theme.colors.controlSecondary},
    controlTertiary: {backgroundColor: theme.colors.controlTertiary},
    disabled: {opacity: TOKENS.opacity.disabled},
  }
})
