import {Gesture, GestureDetector} from 'react-native-gesture-handler'
import Animated from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'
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
  const tap = Gesture.Tap()
    .numberOfTaps(1)
    .onBegin(() => {
      if (!disabled) animateScale(progress, 1)
    })
    .onEnd((_, isRecognised) => {
      if (disabled || !isRecognised) return
      onPressWorklet?.()
      if (onPress) scheduleOnRN(onPress)
    })
    .onFinalize(() => animateScale(progress, 0))

  return (
    <GestureDetector gesture={tap}>
      <Animated.View style={[scaleStyle, style]} {...rest} />
    </GestureDetector>
  )
}
