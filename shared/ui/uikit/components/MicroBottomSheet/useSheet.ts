/*
 * Puts together the state of one sheet and gathers it in a memoized context. The position comes
 * from `usePositionAnimation` and the height from `onLayout`, by way of `useOpenAndClose`; the
 * sheet's state and the lock on its list are derived from these two. Besides the context the
 * caller gets `open`, `close` and `onLayout`, and the last must be attached to the sheet, or it
 * never opens by itself.
 */
import {useMemo} from 'react'
import {State} from 'react-native-gesture-handler'
import {useDerivedValue, useSharedValue} from 'react-native-reanimated'
import {HIDDEN_POSITION, OPEN_POSITION, SCROLLABLE_STATE, SHEET_STATE} from './constants'
import {useScrollable} from './scrollables/useScrollable'
import type {MicroBottomSheetCallbacks} from './types'
import {useOpenAndClose} from './useOpenAndClose'
import {usePositionAnimation} from './usePositionAnimation'

interface Options extends MicroBottomSheetCallbacks {
  /** What the sheet's height counts as until it is measured. */
  expectedHeight: number
  initiallyOpened: boolean
  enableContentPanningGesture: boolean
}

/** All that one sheet knows and does. It lies in shared values: a moving sheet draws nothing again. */
export function useSheet({
  expectedHeight,
  initiallyOpened,
  enableContentPanningGesture,
  ...callbacks
}: Options) {
  const layout = useSharedValue({width: 0, height: expectedHeight})
  // Only the first render counts here: a later change of `initiallyOpened` does not move the
  // sheet.
  const animation = usePositionAnimation(initiallyOpened ? OPEN_POSITION : HIDDEN_POSITION)
  const {open, close, onLayout} = useOpenAndClose(animation, layout, callbacks)
  const scrollable = useScrollable()
  const {animatedPosition} = animation

  const animatedContentGestureState = useSharedValue<State>(State.UNDETERMINED)
  const animatedHandleGestureState = useSharedValue<State>(State.UNDETERMINED)
  const animatedHighestSnapPoint = useSharedValue(OPEN_POSITION)
  const animatedClosedPosition = useDerivedValue(() => layout.value.height)
  const animatedSheetState = useDerivedValue((): SHEET_STATE => {
    // Closed is tested first and with `>=`, so a sheet 400 high is closed at 400 and also at 420,
    // while at 399 it is still in transition.
    if (animatedPosition.value >= animatedClosedPosition.value) return SHEET_STATE.CLOSED
    return animatedPosition.value === OPEN_POSITION ? SHEET_STATE.EXTENDED : SHEET_STATE.TRANSITIONING
  })
  const animatedScrollableState = useDerivedValue((): SCROLLABLE_STATE => {
    // A list also scrolls freely in a half-open sheet when its content can't drag the sheet, since
    // no pan then competes for the finger.
    const isFree = !enableContentPanningGesture || animatedSheetState.value === SHEET_STATE.EXTENDED
    return isFree ? SCROLLABLE_STATE.UNLOCKED : SCROLLABLE_STATE.LOCKED
  })

  // `animation` and `scrollable` are compared as whole objects, so a new one from either hook
  // gives the context's readers a new value.
  const context = useMemo(
    () => ({
      ...animation,
      ...scrollable,
      layout,
      animatedSheetState,
      animatedScrollableState,
      animatedClosedPosition,
      animatedHighestSnapPoint,
      animatedContentGestureState,
      animatedHandleGestureState,
      enableContentPanningGesture,
      close,
    }),
    [
      animation,
      scrollable,
      layout,
      animatedSheetState,
      animatedScrollableState,
      animatedClosedPosition,
      animatedHighestSnapPoint,
      animatedContentGestureState,
      animatedHandleGestureState,
      enableContentPanningGesture,
      close,
    ],
  )

  return {context, open, close, onLayout}
}
