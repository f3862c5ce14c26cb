import type {ComponentType, ReactElement} from 'react'
import type {TouchableWithoutFeedbackProps, ViewProps} from 'react-native'

/** Answers a press with Android's own ripple. It adds no view: the one child is what is pressed. */
export type RippleTouchable = ComponentType<RippleTouchableProps>

interface RippleTouchableProps extends Omit<TouchableWithoutFeedbackProps, 'children'> {
  /** The phone's usual colour when left out. */
  rippleColor?: string
  /** The ripple runs over the edges of the child. */
  isBorderless?: boolean
  children: ReactElement<ViewProps>
}
