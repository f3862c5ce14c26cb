/*
 * Builds the gestures of one page around a single set of shared values and reads the same values
 * in an animated style, so the picture follows the fingers without a render. A page that becomes
 * inactive is reset.
 */
import {useEffect, useState} from 'react'
import {Gesture} from 'react-native-gesture-handler'
import {useAnimatedStyle} from 'react-native-reanimated'
import {panGesture} from './panGesture'
import {pinchGesture} from './pinchGesture'
import {doubleTapGesture, singleTapGesture} from './tapGestures'
import type {ZoomOptions} from './zoomOptions'
import {createZoomState, reset} from './zoomState'

/** What the fingers can do to one photo, and the transform that follows from it. */
export function useGestures(options: ZoomOptions) {
  const [zoom] = useState(createZoomState)
  const {isActive, cropWidth, cropHeight, imageWidth, imageHeight} = options
  const frame = {cropWidth, cropHeight, imageWidth, imageHeight}

  useEffect(() => {
    if (!isActive) reset(zoom)
  }, [isActive, zoom])

  // The order inside Exclusive is a ranking: the taps wait until the drag has failed, and the
  // single tap until the double tap has, so a double tap doesn't also call onClick.
  const gestures = Gesture.Simultaneous(
    pinchGesture(zoom, frame, options),
    Gesture.Exclusive(
      panGesture(zoom, frame, options),
      doubleTapGesture(zoom, options),
      singleTapGesture(options),
    ),
  )

  const {translateX, translateY, scale, swipedScale} = zoom
  const animatedStyle = useAnimatedStyle(() => ({
    transform: [
      {translateX: translateX.value},
      {translateY: translateY.value},
      {scale: scale.value * swipedScale.value},
    ],
  }))

  return {gestures, animatedStyle}
}
