import type {Ref} from 'react'
import type {TextInput, TextInputProps, TextStyle} from 'react-native'
import {useTheme} from '../../theme/useTheme'
import {getInputParamsBySize, type InputSize} from '../../utils/inputSizes'

/** What the three fields of an input take. */
export interface FieldProps extends Omit<TextInputProps, 'onPress' | 'children'> {
  size?: InputSize
  invalid?: boolean
  disabled?: boolean
  /** A subtitle follows and brings the bottom padding with it. */
  hasBottomSibling?: boolean
  ref?: Ref<TextInput>
}

export function getFieldHeight(size: InputSize, lines: number) {
  const {lineHeight, paddingVertical} = getInputParamsBySize(size)
  return lineHeight * lines + 2 * paddingVertical
}

export function useFieldLook({size = 'base', invalid, hasBottomSibling}: FieldProps) {
  const {colors, oldFonts} = useTheme()
  const {fontSize, letterSpacing, lineHeight, paddingVertical} = getInputParamsBySize(size)
  return {
    padding: {
      paddingTop: paddingVertical,
      paddingBottom: hasBottomSibling ? 0 : paddingVertical,
      paddingHorizontal: 0,
    },
    text: {
      fontFamily: oldFonts.BodyM.fontFamily,
      fontSize,
      letterSpacing,
      color: invalid ? colors.errorText : colors.textPrimary,
    } satisfies TextStyle,
    lineHeight,
    placeholderColor: invalid ? colors.errorText : colors.textSecondary,
  }
}
