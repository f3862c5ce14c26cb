import type {PropsWithChildren} from 'react'
import type {StyleProp, ViewStyle} from 'react-native'
import {Directions, Gesture, GestureDetector} from 'react-native-gesture-handler'
import Animated, {useAnimatedStyle, useSharedValue, withSequence, withTiming} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'
import {screen} from '~/platform/screen'
import {heedSecondTap} from '~/platform/secondTap'

const OFFSET_TIMING_DURATION = 500
const SCALE_SIZE = 0.985
const SCALE_TIMING_DURATION = 200
const TAP_MAX_DURATION = 250
const TAP_MAX_SHIFT = 10

interface Props extends PropsWithChildren {
  onPress?: () => void
  onSwipeStart?: () => void
  /** The card has flown off the screen. It takes no touch after that: a new card needs a new key. */
  onSwipe?: () => void
  style?: StyleProp<ViewStyle>
}

/** A tap on a card, and a swipe that sends it off the top of the screen. */
export function NotificationGestures({onPress, onSwipeStart, onSwipe, style, children}: Props) {
  const startY = useSharedValue(0)
  const offsetY = useSharedValue(0)
  const scale = useSharedValue(1)
  const isSwiped = useSharedValue(false)
  const offScreen = -screen.size().height
  const press = heedSecondTap(onPress)

  function swipeAway() {
    'worklet'
    if (!onSwipe || isSwiped.value) return
    isSwiped.value = true
    if (onSwipeStart) scheduleOnRN(onSwipeStart)
    offsetY.value = withTiming(offScreen, {duration: OFFSET_TIMING_DURATION}, isFinished => {
      if (isFinished) scheduleOnRN(onSwipe)
    })
  }

  const fling = Gesture.Fling().enabled(!!onSwipe).direction(Directions.UP).onStart(swipeAway)

  const tap = Gesture.Tap()
    .enabled(!!onPress)
    .maxDuration(TAP_MAX_DURATION)
    .maxDeltaY(TAP_MAX_SHIFT)
    .onBegin(({absoluteY}) => {
      startY.value = absoluteY
    })
    .onStart(() => {
      if (isSwiped.value) return
      const timing = {duration: SCALE_TIMING_DURATION}
      scale.value = withSequence(withTiming(SCALE_SIZE, timing), withTiming(1, timing))
      scheduleOnRN(press)
    })
    // A drag that is too slow for a fling sends the card away too.
    .onTouchesCancelled(({allTouches: [finger]}) => {
      if (finger && finger.absoluteY < startY.value) swipeAway()
    })

  const motion = useAnimatedStyle(() => ({transform: [{translateY: offsetY.value}, {scale: scale.value}]}))

  return (
    <GestureDetector gesture={Gesture.Exclusive(fling, tap)}>
      <Animated.View style={[motion, style]}>{children}</Animated.View>
    </GestureDetector>
  )
}
