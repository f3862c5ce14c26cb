import {View} from 'react-native'
import {Gesture, GestureDetector} from 'react-native-gesture-handler'
import {scheduleOnRN} from 'react-native-worklets'
import {FeedbackBackdrop} from './FeedbackBackdrop'
import type {PressEngineProps} from './pressEngine'
import {useFeedbackAnimation} from './useFeedbackAnimation'

export function GestureButton({
  isBlocked,
  backgroundColor,
  onPress,
  onPressIn,
  onPressOut,
  onPressWorklet,
  gestureTestId = 'uiButtonPan',
  hitSlop,
  children,
  ...viewProps
}: PressEngineProps) {
  const {animate, opacityAnimatedStyle} = useFeedbackAnimation()

  const tap = Gesture.Tap()
    .withTestId(gestureTestId)
    .enabled(!isBlocked)
    .hitSlop(hitSlop)
    .onBegin(nativeEvent => {
      animate(true)
      if (onPressIn) scheduleOnRN(onPressIn, {nativeEvent})
    })
    .onEnd((nativeEvent, isRecognised) => {
      if (!isRecognised) return
      if (onPress) scheduleOnRN(onPress, {nativeEvent})
      onPressWorklet?.({nativeEvent})
    })
    .onFinalize(nativeEvent => {
      animate(false)
      if (onPressOut) scheduleOnRN(onPressOut, {nativeEvent})
    })

  return (
    <GestureDetector gesture={tap}>
      <View accessible role="button" aria-disabled={isBlocked} {...viewProps}>
        <FeedbackBackdrop testID="uiButtonBackdrop" color={backgroundColor} style={opacityAnimatedStyle} />
        {children}
      </View>
    </GestureDetector>
  )
}
