import type {Ref} from 'react'
import type {View, ViewProps} from 'react-native'
import {Gesture, GestureDetector, type TapGestureHandlerEventPayload} from 'react-native-gesture-handler'
import Animated from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'
import {heedSecondTap} from '~/platform/secondTap'

type TapListener = (event: {nativeEvent: TapGestureHandlerEventPayload}) => void

export interface TouchableWithoutFeedbackGestureProps extends ViewProps {
  ref?: Ref<View>
  onPressIn?: TapListener
  onPress?: TapListener
  /** Runs on the UI thread, before `onPress`. */
  onPressWorklet?: TapListener
  onPressOut?: TapListener
  /** Runs on the UI thread when the finger comes and when it goes. */
  onPressedChangeWorklet?: (isPressed: boolean) => void
  disabled?: boolean
  gestureTestId?: string
}

/** For recognisers of a press. By themselves they give up after half a second, and a slow finger would do nothing. */
export const LONGEST_PRESS_MS = 10_000

/** A tap area of the gesture system that shows nothing when it is pressed. */
export function TouchableWithoutFeedbackGesture({
  onPressIn,
  onPress,
  onPressWorklet,
  onPressOut,
  onPressedChangeWorklet,
  disabled,
  hitSlop,
  gestureTestId = 'uiTouchableWithoutFeedback',
  ...viewProps
}: TouchableWithoutFeedbackGestureProps) {
  const press = heedSecondTap(onPress)
  const tap = Gesture.Tap()
    .enabled(!disabled)
    .maxDuration(LONGEST_PRESS_MS)
    .withTestId(gestureTestId)
    .onBegin(nativeEvent => {
      onPressedChangeWorklet?.(true)
      if (onPressIn) scheduleOnRN(onPressIn, {nativeEvent})
    })
    .onEnd((nativeEvent, isRecognised) => {
      if (!isRecognised) return
      onPressWorklet?.({nativeEvent})
      if (onPress) scheduleOnRN(press, {nativeEvent})
    })
    .onFinalize(nativeEvent => {
      onPressedChangeWorklet?.(false)
      if (onPressOut) scheduleOnRN(onPressOut, {nativeEvent})
    })
  if (hitSlop) tap.hitSlop(hitSlop)

  // Without the touch action, a browser would not scroll a list from here.
  return (
    <GestureDetector gesture={tap} touchAction="manipulation">
      <Animated.View {...viewProps} />
    </GestureDetector>
  )
}

TouchableWithoutFeedbackGesture.displayName = 'TouchableWithoutFeedback'
