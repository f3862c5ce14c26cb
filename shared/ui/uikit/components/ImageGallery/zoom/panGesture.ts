/*
 * Turns a one-finger drag into a move of the picture, an offset for the strip or a pull downwards,
 * and keeps the choice in activeMode. A pull needs a vertical start with the picture's top inside
 * the page. Other drags go back and forth between picture and strip as the picture's edge is
 * crossed. The end reads the mode before normalize sets it back to "static".
 */
import {Gesture} from 'react-native-gesture-handler'
import {scheduleOnRN} from 'react-native-worklets'
import {hasDirection, isHorizontal, type Pan, slack, swipeProgress} from './geometry'
import type {ZoomFrame, ZoomOptions} from './zoomOptions'
import {normalize, type ZoomState} from './zoomState'

const DIVISOR_FOR_SWIPE_STRENGTH = 1200
const SWIPE_DOWN_THRESHOLD = 100
const TRANSLATE_ITEMS_COUNT = 4

/** One finger moves a zoomed picture, drags the strip beyond the picture's edge, or pulls the picture down. */
export function panGesture(
  zoom: ZoomState,
  frame: ZoomFrame,
  {onPanMove, onPanEnd, onSwipeDown, onSwipeDownEnd}: ZoomOptions,
) {
  const {activeMode, translateX, translateY, savedTranslate, scale, swipedScale, translateXOutside} = zoom
  const {cropWidth, cropHeight, imageWidth, imageHeight} = frame

  // Room between the page's top and the picture's, negative when the picture reaches above the
  // page. On a page of 800, a picture 800 tall at scale 2 gives (800 − 1600) / 2 = −400, so it
  // must first be moved 400 down before a new drag can pull it.
  const gapAbove = () => {
    'worklet'
    return (cropHeight - imageHeight * scale.value) / 2 + translateY.value
  }

  const chooseMode = (pan: Pan) => {
    'worklet'
    if (isHorizontal(pan)) activeMode.value = 'move'
    else if (gapAbove() >= 0) activeMode.value = 'verticalSwipe'
  }

  const follow = (dx: number, dy: number | null) => {
    'worklet'
    translateX.value = Math.floor(dx + savedTranslate.value.x)
    if (dy !== null) translateY.value = Math.floor(dy + savedTranslate.value.y)
  }

  /** Gives the drag to the strip while an edge of the picture is inside the page. Tells whether it did. */
  const handOver = (dx: number) => {
    'worklet'
    // The offset tested is the one left by the previous update. It stays past the limit while the
    // strip has the drag, since follow isn't called then.
    const limit = slack(imageWidth * scale.value, cropWidth)
    if (Math.abs(translateX.value) <= limit) return false

    const side = Math.sign(translateX.value)
    const excess = Math.floor(dx + savedTranslate.value.x - side * limit)
    // A running mean, so that the strip doesn't start with a jerk.
    const history = [...translateXOutside.value, excess].slice(-TRANSLATE_ITEMS_COUNT)
    translateXOutside.value = history
    // Divided by four even while fewer values are held: a first excess of 8 gives 2, a second
    // gives 4.
    const offset = Math.floor(history.reduce((sum, each) => sum + each, 0) / TRANSLATE_ITEMS_COUNT)

    // The finger has come back across the edge of a zoomed picture: the strip gets 0 and the
    // picture takes the drag again. At scale 1 the strip keeps it in both directions.
    const isBackInPicture = scale.value > 1 && side * offset < 0
    onPanMove?.(isBackInPicture ? 0 : offset)
    activeMode.value = side > 0 ? 'horizontalSwipePrevious' : 'horizontalSwipeNext'
    return !isBackInPicture
  }

  return Gesture.Pan()
    .maxPointers(1)
    .averageTouches(true)
    .onStart(event => {
      'worklet'
      translateXOutside.value = []
      if (activeMode.value !== 'zoom' && hasDirection(event)) chooseMode(event)
    })
    .onUpdate(event => {
      'worklet'
      if (activeMode.value === 'zoom') return
      // A pan that starts on the finger's first move has neither travel nor velocity yet.
      if (activeMode.value === 'static') {
        if (!hasDirection(event)) return
        chooseMode(event)
      }
      const {translationX: dx, translationY: dy} = event
      if (activeMode.value === 'verticalSwipe') {
        swipedScale.value = swipeProgress(dy, cropHeight)
        onSwipeDown?.(swipedScale.value)
        follow(dx, dy)
      } else if (!handOver(dx)) {
        activeMode.value = 'move'
        follow(dx, imageHeight * scale.value > cropHeight ? dy : null)
      }
    })
    .onEnd(({velocityX, translationY}) => {
      'worklet'
      const mode = activeMode.value
      if (mode === 'horizontalSwipePrevious' || mode === 'horizontalSwipeNext') {
        onPanEnd?.(velocityX / DIVISOR_FOR_SWIPE_STRENGTH, scale.value)
      }
      if (mode === 'verticalSwipe' && gapAbove() > 0 && onSwipeDownEnd) {
        onSwipeDown?.(1)
        // Returning here skips normalize, so the picture isn't animated back to the centre while
        // the viewer is told to close.
        if (translationY > SWIPE_DOWN_THRESHOLD) return scheduleOnRN(onSwipeDownEnd)
      }
      normalize(zoom, frame)
    })
}
