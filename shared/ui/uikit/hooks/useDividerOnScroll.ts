// No screen reaches this.
import {useCallback, useState} from 'react'
import type {NativeScrollEvent, NativeSyntheticEvent} from 'react-native'

interface Options {
  yOffset?: number
  /** Milliseconds between scroll events; null leaves that to the scroll view. */
  throttle?: number | null
}

/** Tells whether the content has scrolled past `yOffset`. */
export function useDividerOnScroll({yOffset = 0, throttle = 300}: Options = {}) {
  const [showDivider, setShowDivider] = useState(false)
  const onScroll = useCallback(
    ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) =>
      setShowDivider(nativeEvent.contentOffset.y > yOffset),
    [yOffset],
  )
  return {
    showDivider,
    scrollViewProps: {scrollEventThrottle: throttle ?? undefined, onScroll, onMomentumScrollEnd: onScroll},
  }
}
