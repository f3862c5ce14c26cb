import type {ReactNode, Ref} from 'react'
import type {StyleProp, View, ViewProps, ViewStyle} from 'react-native'
import type {ButtonVariant} from '../Button/getStyleByVariant'
import type {ButtonPressEvent} from '../Button/pressEngine'

type ChipSize = 's' | 'm' | 'l'

export interface ChipProps extends ViewProps {
  size?: ChipSize
  variant?: ButtonVariant
  isSelected?: boolean
  disabled?: boolean
  iconLeft?: ReactNode
  iconRight?: ReactNode
  /** Without it a press shows no tint. */
  onPress?: (event: ButtonPressEvent) => void
  /** Of the row that holds the text and the icons. */
  textStyle?: StyleProp<ViewStyle>
  ref?: Ref<View>
}
