import type {PressableProps, ViewProps} from 'react-native'
import type {ColorName} from '../../tokens/colors'

/** Holds the toolkit's touch or the recogniser's event, by the gesture type. */
export interface ButtonPressEvent {
  nativeEvent: object
}

type PressHandler = (event: ButtonPressEvent) => void

/** A long press is heard only with the "native" gesture type. */
export interface PressProps extends ViewProps, Pick<PressableProps, 'onLongPress' | 'delayLongPress'> {
  onPress?: PressHandler
  onPressIn?: PressHandler
  onPressOut?: PressHandler
  /** Runs on the UI thread, before `onPress`. Not for the "native" gesture type. */
  onPressWorklet?: PressHandler
  gestureTestId?: string
}

/** What `NativeButton` and `GestureButton` both take. */
export interface PressEngineProps extends PressProps {
  isBlocked: boolean
  backgroundColor: ColorName
}
