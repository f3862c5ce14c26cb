import type {ReactNode, Ref} from 'react'
import type {StyleProp, TextInputProps, TextStyle, ViewStyle} from 'react-native'
import type {InputTextProps} from './useInputText'

export interface InputHandle {
  /** Shakes the field and turns its placeholder red, until it is focused or typed in. */
  showEmptyInputError(): void
  shake(): void
  setInputFocused(): void
  setInputBlur(): void
  getInputIsFocused(): boolean
  setText(text: string): void
  setIsSuffixVisible(isVisible: boolean): void
  /** Only draws the field as if it had the focus, or hadn't: the focus itself stays where it is. */
  setIsFocused(isFocused: boolean): void
  setSuffixOffset(offset: number): void
}

type HandedOn = 'keyboardType' | 'placeholder' | 'maxLength' | 'accessibilityLabel' | 'testID' | 'multiline'

export interface InputProps extends InputTextProps, Pick<TextInputProps, HandedOn> {
  largeMode?: boolean
  /** A multi-line field has the button in any case. */
  showClearButton?: boolean
  disabled?: boolean
  /** Given only for a field in error: any colour at all turns the placeholder red. */
  placeholderTextColor?: string
  style?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
  /** Follows the end of the text while it is edited. */
  textSuffixComponent?: (isFocused: boolean, errorColor: string) => ReactNode
  textSuffixOffset?: number
  textSuffixStyle?: StyleProp<ViewStyle>
  /** Hidden while the field is focused, unless `errorAlwaysVisible` is set. */
  errorMessage?: string | null
  errorColor?: string
  errorAlwaysVisible?: boolean
  /** Keeps the place of the error line. */
  showEmptyErrorBlock?: boolean
  rightComponent?: () => ReactNode
  rightComponentStyle?: StyleProp<ViewStyle>
  ref?: Ref<InputHandle>
}
