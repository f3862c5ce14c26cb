import {useRef} from 'react'
import type {LayoutChangeEvent, View} from 'react-native'
import {
  type AnimatedRef,
  interpolate,
  measure,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import {scheduleOnUI} from 'react-native-worklets'
import type {Size} from '~/platform/screen/contract'
import {EASE_OUT} from '../../tokens/easings'

const DURATION = 250
/** The box starts this share of its size higher up and further right. */
const OPENING_OFFSET_COEFFICIENT = 0.25
const OPENING_SCALE = 0.3

/** At its first layout the box is put under the anchor and grows out of it; `restingShift` is to the left. */
export function useMenuOpening(anchor: AnimatedRef<View>, restingShift: number) {
  const isMeasured = useRef(false)
  const size = useSharedValue({width: 0, height: 0})
  const progress = useSharedValue(0)
  const positionY = useSharedValue(0)

  function open(boxSize: Size) {
    'worklet'
    size.value = boxSize
    const frame = measure(anchor)
    if (!frame) return
    positionY.value = frame.pageY + frame.height
    progress.value = withTiming(1, {duration: DURATION, easing: EASE_OUT})
  }

  function onLayout({nativeEvent: {layout}}: LayoutChangeEvent) {
    if (isMeasured.current) return
    isMeasured.current = true
    scheduleOnUI(open, {width: layout.width, height: layout.height})
  }

  const style = useAnimatedStyle(() => {
    const between = (from: number, to: number) => interpolate(progress.value, [0, 1], [from, to])
    return {
      top: positionY.value,
      opacity: progress.value,
      transform: [
        {translateY: between(-size.value.height * OPENING_OFFSET_COEFFICIENT, 0)},
        {translateX: between(size.value.width * OPENING_OFFSET_COEFFICIENT, -restingShift)},
        {scale: between(OPENING_SCALE, 1)},
      ],
    }
  })

  return {style, onLayout}
}
