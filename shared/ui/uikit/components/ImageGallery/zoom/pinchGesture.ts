/*
 * Scales a picture about the point between the fingers. Each update is worked out from the values
 * saved before the pinch, not from the previous update. The end saves the scale for the next pinch
 * and corrects a picture that is too small, too large or away from the page's edge.
 */
import {Gesture} from 'react-native-gesture-handler'
import {withTiming} from 'react-native-reanimated'
import {pinchedOffset} from './geometry'
import type {ZoomFrame, ZoomOptions} from './zoomOptions'
import {CORRECTION, normalize, reset, type ZoomState} from './zoomState'

export function pinchGesture(
  zoom: ZoomState,
  frame: ZoomFrame,
  {enableImageZoom = true, maxScale = 10, onZoom}: ZoomOptions,
) {
  const {activeMode, translateX, translateY, savedTranslate, savedFocal, scale, savedScale} = zoom

  return Gesture.Pinch()
    .enabled(enableImageZoom)
    .onStart(({focalX, focalY}) => {
      'worklet'
      activeMode.value = 'zoom'
      savedFocal.value = {x: focalX, y: focalY}
      onZoom?.()
    })
    .onUpdate(({scale: factor, focalX, focalY}) => {
      'worklet'
      // A drag that ends meanwhile sets the mode to "static" through normalize; the rest of the
      // pinch is then ignored.
      if (activeMode.value !== 'zoom') return
      const from = savedFocal.value
      const {x, y} = savedTranslate.value
      scale.value = savedScale.value * factor
      translateX.value = pinchedOffset(
        {pageLength: frame.cropWidth, startFocal: from.x, startOffset: x, focal: focalX},
        factor,
      )
      translateY.value = pinchedOffset(
        {pageLength: frame.cropHeight, startFocal: from.y, startOffset: y, focal: focalY},
        factor,
      )
    })
    .onEnd(() => {
      'worklet'
      // Past either limit the mode stays "zoom": a drag can't break in on the correction, and its end settles the page.
      if (scale.value < 1) return reset(zoom)
      // Capped before it is saved: a pinch to 12 with a limit of 10 saves 10, where the correction
      // ends.
      savedScale.value = Math.min(scale.value, maxScale)
      if (scale.value > maxScale) scale.value = withTiming(maxScale, CORRECTION)
      else normalize(zoom, frame)
    })
}
