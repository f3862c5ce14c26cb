/*
 * Recognises the press with a tap gesture and scales the content meanwhile. The callbacks run on
 * the UI thread, so `onPress` is scheduled back onto the React Native thread.
 */
import {Gesture, GestureDetector} from 'react-native-gesture-handler'
import Animated from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'
import {heedSecondTap} from '~/platform/secondTap'
import {LONGEST_PRESS_MS} from '../TouchableWithoutFeedbackGesture/TouchableWithoutFeedbackGesture'
import {animateScale, type TouchableScaleProps, usePressScale} from './pressScale'

export function TouchableScaleGesture({
  onPress,
  onPressWorklet,
  scaleSize,
  disabled,
  style,
  ...rest
}: TouchableScaleProps) {
  const {progress, scaleStyle} = usePressScale(scaleSize)
  const press = heedSecondTap(onPress)
  const tap = Gesture.Tap()
    .maxDuration(LONGEST_PRESS_MS)
    .onBegin(() => {
      if (!disabled) animateScale(progress, 1)
    })
    .onEnd((_, isRecognised) => {
      // `onEnd` can come without success; `onFinalize` follows in either case and returns the
      // scale to rest.
      if (disabled || !isRecognised) return
      onPressWorklet?.()
      if (onPress) scheduleOnRN(press)
    })
    .onFinalize(() => animateScale(progress, 0))

  return (
    <GestureDetector gesture={tap}>
      <Animated.View style={[scaleStyle, style]} {...rest} />
    </GestureDetector>
  )
}
