// No screen reaches this.
import {useCallback} from 'react'
import {useAnimatedStyle, useSharedValue} from 'react-native-reanimated'

/** Shows a divider under a title for as long as the list beneath it is scrolled. */
export function useTitleDividerOnScroll() {
  const opacity = useSharedValue(0)
  const dividerStyle = useAnimatedStyle(() => ({opacity: opacity.value}))

  const dividerHandlerScroll = useCallback(
    ({contentOffset}: {contentOffset: {y: number}}) => {
      'worklet'
      opacity.value = contentOffset.y > 0 ? 1 : 0
    },
    [opacity],
  )

  return {dividerStyle, dividerHandlerScroll}
}
