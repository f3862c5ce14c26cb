/*
 * Ties a scroll view to the sheet that holds it. The effect registers the view with the sheet's
 * context, the reaction watches the offset and either pins the list to its top or publishes the
 * offset, and the native gesture marks that a finger has landed on the list. The caller has to
 * attach both the returned ref and the returned gesture.
 */
import {use, useEffect, useMemo} from 'react'
import type {ScrollView} from 'react-native'
import {Gesture, State} from 'react-native-gesture-handler'
import {scrollTo, useAnimatedReaction, useAnimatedRef, useScrollOffset} from 'react-native-reanimated'
import {leavePullDown} from '~/platform/touch/leavePullDown'
import {SCROLLABLE_STATE, type SCROLLABLE_TYPE} from '../constants'
import {BottomSheetDraggableContext} from '../gestures/contexts'
import {useMicroBottomSheetContext} from '../MicroBottomSheetContext'

/** Shares the finger between a list and its sheet: the list scrolls to its top, and from there the sheet moves. */
export function useSheetScrolling(type: SCROLLABLE_TYPE) {
  const {
    animatedScrollableState,
    animatedScrollableContentOffsetY,
    animatedScrollableTouched,
    animatedContentGestureState,
    enableContentPanningGesture,
    setScrollableRef,
    removeScrollableRef,
  } = useMicroBottomSheetContext()
  const sheetPan = use(BottomSheetDraggableContext)
  const scrollable = useAnimatedRef<ScrollView>()
  const offsetY = useScrollOffset(scrollable)

  useEffect(() => {
    const view = scrollable.current
    if (!view) return
    setScrollableRef({id: view, type, offsetY})
    const stopLeaving = enableContentPanningGesture ? leavePullDown(view) : undefined
    return () => {
      stopLeaving?.()
      // `scrollable` itself is empty by now.
      removeScrollableRef({current: view})
    }
  }, [scrollable, type, offsetY, enableContentPanningGesture, setScrollableRef, removeScrollableRef])

  useAnimatedReaction(
    () => offsetY.value,
    offset => {
      // `LOCKED` means that the drag belongs to the sheet. If the list then reports 12, it is put
      // back to 0 without an animation, and the context keeps the offset that it stored last.
      const isSheetDragged =
        animatedContentGestureState.value === State.ACTIVE &&
        animatedScrollableState.value === SCROLLABLE_STATE.LOCKED
      if (isSheetDragged && animatedScrollableTouched.value) scrollTo(scrollable, 0, 0, false)
      else animatedScrollableContentOffsetY.value = offset
    },
  )

  const scrollGesture = useMemo(() => {
    const gesture = Gesture.Native()
      .shouldCancelWhenOutside(false)
      .onTouchesDown(() => {
        'worklet'
        // Only the end of the content's pan takes this back.
        animatedScrollableTouched.value = enableContentPanningGesture
        // The reaction runs only when the offset changes, so a touch on a resting list must
        // publish it here, or the context would keep an older one.
        animatedScrollableContentOffsetY.value = offsetY.value
      })
    // Without this relation the sheet's pan and the native scroll would compete, and one would
    // cancel the other.
    return sheetPan ? gesture.simultaneousWithExternalGesture(sheetPan) : gesture
  }, [
    sheetPan,
    enableContentPanningGesture,
    animatedScrollableTouched,
    animatedScrollableContentOffsetY,
    offsetY,
  ])

  return {scrollable, scrollGesture}
}
