import {Pressable, type ViewProps} from 'react-native'
import {useGestureType} from '../Button/GestureTypeProvider'
import type {ButtonPressEvent} from '../Button/pressEngine'
import {TouchableWithoutFeedbackGesture} from '../TouchableWithoutFeedbackGesture/TouchableWithoutFeedbackGesture'

export interface InputPressProps {
  onPress?: (event: ButtonPressEvent) => void
  /** Runs on the UI thread before `onPress`. Not for the "native" gesture type. */
  onPressWorklet?: (event: ButtonPressEvent) => void
}

export type InputPressableProps = InputPressProps & ViewProps

/** The box that takes an input's presses, in the way that the kit's gesture type asks for. */
export function InputPressable({onPressWorklet, ...props}: InputPressableProps) {
  if (useGestureType() === 'native') return <Pressable {...props} />
  return <TouchableWithoutFeedbackGesture {...props} onPressWorklet={onPressWorklet} />
}
