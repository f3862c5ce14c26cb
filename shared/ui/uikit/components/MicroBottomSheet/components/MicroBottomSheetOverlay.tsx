/*
 * Ties the backdrop's opacity to the sheet's position, so it follows drags and animations alike
 * without a render, and turns a tap on it into `onPress`.
 */
import {useMemo} from 'react'
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native'
import {Gesture, GestureDetector} from 'react-native-gesture-handler'
import Animated, {clamp, type SharedValue, useAnimatedStyle} from 'react-native-reanimated'
import {heedSecondTap} from '~/platform/secondTap'
import {useTheme} from '../../../theme/useTheme'
import {LONGEST_PRESS_MS} from '../../TouchableWithoutFeedbackGesture/TouchableWithoutFeedbackGesture'
import {ANIMATION_SOURCE} from '../constants'
import {useMicroBottomSheetContext} from '../MicroBottomSheetContext'

const OPEN_OPACITY = 0.8

interface Props {
  animatedAnimationSource: SharedValue<ANIMATION_SOURCE>
  onPress: () => void
  /** @unreached */
  style?: StyleProp<ViewStyle>
}

/** Dims the screen as the sheet comes up. It takes a tap only while the sheet is at rest. */
export function MicroBottomSheetOverlay({animatedAnimationSource, onPress, style}: Props) {
  const {colors} = useTheme()
  const {animatedPosition, animatedClosedPosition} = useMicroBottomSheetContext()

  const tap = useMemo(
    () =>
      Gesture.Tap()
        .runOnJS(true)
        .maxDuration(LONGEST_PRESS_MS)
        .onEnd(
          heedSecondTap((_event, isRecognised) => {
            // `onEnd` also reports taps that failed, hence the first check. The second ignores
            // taps while the sheet opens, closes or returns from a drag.
            if (isRecognised && animatedAnimationSource.value === ANIMATION_SOURCE.NONE) onPress()
          }),
        ),
    [animatedAnimationSource, onPress],
  )

  const dimming = useAnimatedStyle(() => {
    // A sheet pushed down 150 of 600 has a closed share of 0.25 and an opacity of 0.6. The minimum
    // of 1 prevents a division by zero when the closed position is 0, and the clamp keeps the
    // waiting position of 9999 at full transparency.
    const closedShare = animatedPosition.value / Math.max(1, animatedClosedPosition.value)
    return {opacity: OPEN_OPACITY * clamp(1 - closedShare, 0, 1)}
  })

  return (
    <GestureDetector gesture={tap}>
      <Animated.View style={[StyleSheet.absoluteFill, {backgroundColor: colors.overlay}, dimming, style]} />
    </GestureDetector>
  )
}
