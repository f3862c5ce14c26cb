import {makeMutable, withTiming} from 'react-native-reanimated'
import {settledOffset} from './geometry'
import type {ZoomFrame} from './zoomOptions'

export const CORRECTION = {duration: 200}

type ZoomMode =
  'static' | 'zoom' | 'move' | 'verticalSwipe' | 'horizontalSwipePrevious' | 'horizontalSwipeNext'

/** What the gestures of one page share. The saved values are those from which the next gesture starts. */
export const createZoomState = () => ({
  activeMode: makeMutable<ZoomMode>('static'),
  translateX: makeMutable(0),
  translateY: makeMutable(0),
  savedTranslate: makeMutable({x: 0, y: 0}),
  savedFocal: makeMutable({x: 0, y: 0}),
  scale: makeMutable(1),
  savedScale: makeMutable(1),
  /** The further shrinking during a swipe down. */
  swipedScale: makeMutable(1),
  /** The last offsets handed to the strip, oldest first. */
  translateXOutside: makeMutable<number[]>([]),
})

export type ZoomState = ReturnType<typeof createZoomState>

/** Back to the fitted size in the page's centre. */
export function reset(zoom: ZoomState) {
  'worklet'
  zoom.scale.value = withTiming(1, CORRECTION)
  zoom.translateX.value = withTiming(0, CORRECTION)
  zoom.translateY.value = withTiming(0, CORRECTION)
  zoom.savedTranslate.value = {x: 0, y: 0}
  zoom.savedScale.value = 1
}

/** Ends a gesture: closes the gaps that it has opened between the picture and the page's edges. */
export function normalize(zoom: ZoomState, frame: ZoomFrame) {
  'worklet'
  const x = settledOffset(zoom.translateX.value, frame.imageWidth * zoom.scale.value, frame.cropWidth)
  const y = settledOffset(zoom.translateY.value, frame.imageHeight * zoom.scale.value, frame.cropHeight)
  zoom.activeMode.value = 'static'
  zoom.swipedScale.value = withTiming(1, CORRECTION)
  zoom.translateX.value = withTiming(x, CORRECTION)
  zoom.translateY.value = withTiming(y, CORRECTION)
  zoom.savedTranslate.value = {x, y}
}
