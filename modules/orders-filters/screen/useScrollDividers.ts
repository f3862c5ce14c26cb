/*
 * Turns the scroll position and sizes of a scroll view into two opacities for its edge lines. The
 * caller spreads scrollProps on the view; its events update shared sizes, and the animated
 * distances follow without a render.
 */
import {useRef, useState} from 'react'
import {Animated, type ScrollViewProps} from 'react-native'

const FADE_DISTANCE = 50

const opacityBy = (distance: Animated.Value) =>
  distance.interpolate({inputRange: [0, FADE_DISTANCE], outputRange: [0, 1], extrapolate: 'clamp'})

/** The line at each edge of a scroll view is the stronger, the more content lies beyond it. */
export function useScrollDividers() {
  const [beyond] = useState(() => ({top: new Animated.Value(0), bottom: new Animated.Value(0)}))
  const sizes = useRef({offset: 0, content: 0, visible: 0})

  function note(changed: Partial<typeof sizes.current>) {
    // An event brings one number, so it is merged with the last known others. With content 1000,
    // visible 600 and offset 380, 20 remain below, and the bottom line gets opacity 20 / 50 = 0.4.
    // Content shorter than the view gives a negative distance, which is clamped to 0.
    const {offset, content, visible} = Object.assign(sizes.current, changed)
    beyond.top.setValue(offset)
    beyond.bottom.setValue(content - visible - offset)
  }

  const scrollProps: ScrollViewProps = {
    scrollEventThrottle: 16,
    onScroll: ({nativeEvent}) => note({offset: nativeEvent.contentOffset.y}),
    onContentSizeChange: (_width, content) => note({content}),
    onLayout: ({nativeEvent}) => note({visible: nativeEvent.layout.height}),
  }
  return {scrollProps, topOpacity: opacityBy(beyond.top), bottomOpacity: opacityBy(beyond.bottom)}
}
