/*
 * Moves the toast card by one shared vertical offset, 0 in place and negative above, that the
 * showing effect and the pan gesture both write. The first layout supplies the height, and only
 * then can the slide start.
 */
import {useEffect, useMemo, useState} from 'react'
import {type LayoutChangeEvent, useWindowDimensions} from 'react-native'
import {Gesture} from 'react-native-gesture-handler'
import {useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated'
import {useTheme} from '../../theme/useTheme'
import {EASE_IN_OUT} from '../../tokens/easings'
import {getLayoutHeight} from '../../utils/layoutEvents'

export const SLIDE_DURATION = 400

/**
 * Brings the card down from above the window and takes it back, also under a finger that pushes it up. `isShown` is
 * another number for each showing.
 */
export function useToastSlide(isShown: number | false) {
  const {top} = useTheme().insets
  const offset = useSharedValue(-useWindowDimensions().height)
  const offsetAtPanStart = useSharedValue(0)
  const [height, setHeight] = useState(0)
  // With a height of 60 and a top inset of 40 the card rests at -100, just out of view.
  const hiddenOffset = -(height + top)

  function onLayout(event: LayoutChangeEvent) {
    // Later layouts are ignored, since they would throw a card in view back above the window.
    if (height) return
    offset.value = -(getLayoutHeight(event) + top)
    setHeight(getLayoutHeight(event))
  }

  // A new number in `isShown` runs this again and brings back a card that a finger had pushed
  // away.
  useEffect(() => {
    if (height)
      offset.value = withTiming(isShown ? 0 : hiddenOffset, {duration: SLIDE_DURATION, easing: EASE_IN_OUT})
  }, [isShown, height, hiddenOffset, offset])

  const pan = useMemo(
    () =>
      Gesture.Pan()
        .activeOffsetY([-10, 10])
        .onStart(() => {
          offsetAtPanStart.value = offset.value
        })
        .onUpdate(({translationY}) => {
          if (translationY < 0) offset.value = offsetAtPanStart.value + translationY
        })
        .onEnd(() => {
          offset.value = withTiming(hiddenOffset)
        }),
    [offset, offsetAtPanStart, hiddenOffset],
  )

  const slideStyle = useAnimatedStyle(() => ({transform: [{translateY: offset.value}]}))
  return {slideStyle, pan, onLayout}
}
