/*
 * Builds the two taps: a double tap switches between the fitted size and a fixed zoom, and a
 * single tap calls onClick directly on the UI thread.
 */
import {Gesture} from 'react-native-gesture-handler'
import {withTiming} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'
import type {ZoomOptions} from './zoomOptions'
import {CORRECTION, reset, type ZoomState} from './zoomState'

const MAX_TAP_DURATION = 250
const DOUBLE_TAP_SCALE = 2

export function doubleTapGesture(zoom: ZoomState, {enableImageZoom = true, onDoubleClick}: ZoomOptions) {
  return Gesture.Tap()
    .enabled(enableImageZoom)
    .numberOfTaps(2)
    .maxDuration(MAX_TAP_DURATION)
    .onStart(({x, y, absoluteX, absoluteY}) => {
      'worklet'
      // Any scale but exactly 1 goes back to the fitted size, such as 1.5 left by a pinch.
      if (zoom.scale.value === 1) {
        zoom.scale.value = withTiming(DOUBLE_TAP_SCALE, CORRECTION)
        // Saved at once, so that a pinch begun during the animation counts from 2.
        zoom.savedScale.value = DOUBLE_TAP_SCALE
      } else reset(zoom)
      if (onDoubleClick)
        scheduleOnRN(onDoubleClick, {locationX: x, locationY: y, pageX: absoluteX, pageY: absoluteY})
    })
}

export function singleTapGesture({onClick}: ZoomOptions) {
  return Gesture.Tap()
    .maxDuration(MAX_TAP_DURATION)
    .onStart(() => {
      'worklet'
      onClick()
    })
}
