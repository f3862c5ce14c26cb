import {useMemo} from 'react'
import {Gesture} from 'react-native-gesture-handler'
import type {PanHandlers} from './useGestureHandler'

/** Only an upright move is a drag: a sideways one is left to sliders and carousels in the sheet. */
const DRAG_SLOP = 10

export function useSheetPan(handlers: PanHandlers, isEnabled: boolean) {
  return useMemo(
    () =>
      Gesture.Pan()
        .enabled(isEnabled)
        .shouldCancelWhenOutside(false)
        .activeOffsetY([-DRAG_SLOP, DRAG_SLOP])
        .onStart(handlers.handleOnStart)
        .onChange(handlers.handleOnChange)
        .onEnd(handlers.handleOnEnd)
        .onFinalize(handlers.handleOnFinalize),
    [handlers, isEnabled],
  )
}
