import type {StackHeaderProps} from '@react-navigation/stack'
import type {ReactNode} from 'react'
import type {Animated, StyleProp, ViewStyle} from 'react-native'
import type {NavigationBarTheme} from './NAVIGATION_BAR_THEME'

type AnimatedStyle = Animated.WithAnimatedValue<StyleProp<ViewStyle>>

export interface NavigationBarOptions {
  /** A text is drawn as one line; an element is placed as it is. */
  title?: ReactNode
  titleContainerStyle?: StyleProp<ViewStyle>
  /** Of the outermost layer. */
  containerStyle?: AnimatedStyle
  /** Of the coloured layer, which reaches under the status bar. */
  containerStatusbarStyle?: StyleProp<ViewStyle>
  /** Of what lies inside the coloured layer. */
  style?: StyleProp<ViewStyle>
  /** Left out, it is the back button on all but a stack's first screen. Null leaves the slot empty. */
  leftComponent?: ReactNode | ((header: StackHeaderProps) => ReactNode)
  leftContainerStyle?: StyleProp<ViewStyle>
  rightComponent?: ReactNode
  rightContainerStyle?: StyleProp<ViewStyle>
  /** Takes the place of the left slot, the title and the right slot. */
  top?: ReactNode
  topContainerStyle?: AnimatedStyle
  bottomComponent?: ReactNode
  bottomContainerStyle?: StyleProp<ViewStyle>
  shadowEnabled?: boolean
  theme?: NavigationBarTheme
  headerBackAccessibilityLabel?: string
  /** Takes the place of the back button's own action. */
  onGoBackPress?: () => void
  /** Paints Android's status bar in the theme's background. */
  useStatusBarOnAndroid?: boolean
}

export interface NavigationBarProps {
  options: NavigationBarOptions
  header: StackHeaderProps
}
