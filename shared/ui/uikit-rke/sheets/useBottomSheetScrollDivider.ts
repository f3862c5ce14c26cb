/*
 * Computes the opacity of two dividers from the scroll offset and the heights of the content and
 * the visible part. Heights reach it in two ways: layout callbacks store them in state, and an
 * effect then fades the dividers on the animation thread; scroll events bring their own heights
 * and fade them directly. Both ways share `offset`, so a change of size is judged at the current
 * position.
 */
import {useCallback, useEffect, useState} from 'react'
import type {LayoutChangeEvent, NativeScrollEvent} from 'react-native'
import {useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated'
import {scheduleOnUI} from 'react-native-worklets'

const FADE = {duration: 150}

interface Options {
  topThreshold?: number
  bottomThreshold?: number
  isVisible?: boolean
}

/** Shows a divider at each edge of a scrolling sheet beyond which more content lies. */
export function useBottomSheetScrollDivider({
  topThreshold = 0,
  bottomThreshold = 10,
  isVisible = true,
}: Options = {}) {
  const topOpacity = useSharedValue(0)
  // The bottom divider shows until both heights are known.
  const bottomOpacity = useSharedValue(1)
  const [contentHeight, setContentHeight] = useState(0)
  const [visibleHeight, setVisibleHeight] = useState(0)

  // Kept as a shared value so that worklets can read and write it without a render.
  const offset = useSharedValue(0)

  const fadeDividers = useCallback(
    (content: number, visible: number) => {
      'worklet'
      // With content of 1000, 400 visible and a threshold of 10, this holds for offsets below 590.
      const hasMoreBelow = content > visible && offset.get() + visible < content - bottomThreshold
      topOpacity.set(withTiming(offset.get() > topThreshold ? 1 : 0, FADE))
      bottomOpacity.set(withTiming(hasMoreBelow ? 1 : 0, FADE))
    },
    [topThreshold, bottomThreshold, topOpacity, bottomOpacity, offset],
  )

  const onScrollWorklet = useCallback(
    ({contentOffset, contentSize, layoutMeasurement}: NativeScrollEvent) => {
      'worklet'
      offset.set(contentOffset.y)
      fadeDividers(contentSize.height, layoutMeasurement.height)
    },
    [fadeDividers, offset],
  )

  // A height of 0 means not measured yet; fading then would judge by half the facts.
  useEffect(() => {
    if (isVisible && contentHeight > 0 && visibleHeight > 0)
      scheduleOnUI(fadeDividers, contentHeight, visibleHeight)
  }, [isVisible, contentHeight, visibleHeight, fadeDividers])

  // Hiding forgets the measurements, so the next showing waits for both heights again and doesn't
  // start from the old offset.
  useEffect(() => {
    if (isVisible) return
    offset.set(0)
    setContentHeight(0)
    setVisibleHeight(0)
  }, [isVisible, offset])

  return {
    topDividerStyle: useAnimatedStyle(() => ({opacity: topOpacity.value}), [topOpacity]),
    bottomDividerStyle: useAnimatedStyle(() => ({opacity: bottomOpacity.value}), [bottomOpacity]),
    /** Takes the payload of a scroll event, on the animation thread. */
    onScrollWorklet,
    onContentSizeChange: useCallback((_width: number, height: number) => setContentHeight(height), []),
    onLayout: useCallback(
      (event: LayoutChangeEvent) => setVisibleHeight(event.nativeEvent.layout.height),
      [],
    ),
  }
}
