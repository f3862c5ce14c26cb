import type {Ref} from 'react'
import type {TextInput, TextInputProps} from 'react-native'
import {textField} from '~/platform/textField'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {useTheme} from '../../theme/useTheme'
import {growWithText} from '../../utils/growWithText'
import {getInputParamsBySize, type InputSize} from '../../utils/inputSizes'

/** What the three fields of an input take. Only `disabled` says whether a text can be typed. */
export interface FieldProps extends Omit<TextInputProps, 'onPress' | 'children' | 'editable'> {
  size?: InputSize
  invalid?: boolean
  disabled?: boolean
  /** A subtitle follows and brings the bottom padding with it. */
  hasBottomSibling?: boolean
  ref?: Ref<TextInput>
}

export function getFieldHeight(size: InputSize, lines: number) {
  const {lineHeight, paddingVertical} = getInputParamsBySize(size)
  return growWithText(lineHeight) * lines + 2 * paddingVertical
}

export function useFieldLook({size = 'base', invalid, hasBottomSibling}: FieldProps) {
  const {colors} = useTheme()
  const styles = useStyleSheet(styleSheet)
  return {
    bare: styles.bare,
    padding: [styles[`${size}Padding`], hasBottomSibling && styles.aboveSibling],
    text: [styles[`${size}Text`], invalid ? styles.invalid : styles.valid],
    oneLine: {height: getFieldHeight(size, 1)},
    lineHeight: getInputParamsBySize(size).lineHeight,
    placeholderColor: invalid ? colors.errorText : colors.textSecondary,
  }
}

// Not inline: a browser would translate each of these anew for every letter that is typed.
const styleSheet = createStyleSheet(({theme: {colors, oldFonts}}) => {
  function padding(size: InputSize) {
    const {paddingVertical} = getInputParamsBySize(size)
    return {paddingTop: paddingVertical, paddingBottom: paddingVertical, paddingHorizontal: 0}
  }
  function text(size: InputSize) {
    const {fontSize, letterSpacing} = getInputParamsBySize(size)
    return {fontFamily: oldFonts.BodyM.fontFamily, fontSize, letterSpacing}
  }
  return {
    bare: {...textField.bareStyle},
    basePadding: padding('base'),
    smallPadding: padding('small'),
    aboveSibling: {paddingBottom: 0},
    baseText: text('base'),
    smallText: text('small'),
    valid: {color: colors.textPrimary},
    invalid: {color: colors.errorText},
  }
})
