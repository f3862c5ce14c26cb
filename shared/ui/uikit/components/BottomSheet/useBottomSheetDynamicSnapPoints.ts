import {useCallback} from 'react'
import type {LayoutChangeEvent} from 'react-native'
import {useDerivedValue, useSharedValue} from 'react-native-reanimated'

/** The library's own mark for what is not measured yet. */
const NOT_MEASURED = -999

/**
 * Turns the snap point "CONTENT_HEIGHT" into the height of content and handle. The sheet takes the results as
 * `snapPoints`, `handleHeight` and `contentHeight`, its content takes `handleContentLayout` as `onLayout`.
 */
export function useBottomSheetDynamicSnapPoints(snapPoints: (string | number)[]) {
  const animatedContentHeight = useSharedValue(NOT_MEASURED)
  const animatedHandleHeight = useSharedValue(NOT_MEASURED)

  const animatedSnapPoints = useDerivedValue(() => {
    const isMeasured = animatedContentHeight.value > 0 && animatedHandleHeight.value >= 0
    const fullHeight = isMeasured ? animatedContentHeight.value + animatedHandleHeight.value : NOT_MEASURED
    return snapPoints.map(point => (point === 'CONTENT_HEIGHT' ? fullHeight : point))
  })

  const handleContentLayout = useCallback(
    ({nativeEvent}: LayoutChangeEvent) => {
      animatedContentHeight.value = nativeEvent.layout.height
    },
    [animatedContentHeight],
  )

  return {animatedSnapPoints, animatedHandleHeight, animatedContentHeight, handleContentLayout}
}
