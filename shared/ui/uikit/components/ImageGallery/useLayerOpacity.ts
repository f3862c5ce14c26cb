import {useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'

/** Header and footer come and go together: a tap toggles them, a pinch hides them, a swipe down fades them. */
export function useLayerOpacity(reportSwipeDown?: (progress: number) => void) {
  const layoutOpacity = useSharedValue(1)
  const layerStyle = useAnimatedStyle(() => ({opacity: layoutOpacity.value}))

  function onClick() {
    'worklet'
    layoutOpacity.value = withTiming(layoutOpacity.value === 1 ? 0 : 1)
  }

  function onZoom() {
    'worklet'
    layoutOpacity.value = withTiming(0)
  }

  function onSwipeDown(progress: number) {
    'worklet'
    layoutOpacity.value = progress
    if (reportSwipeDown) scheduleOnRN(reportSwipeDown, progress)
  }

  return {layerStyle, layerHandlers: {onClick, onZoom, onSwipeDown}}
}
