import {createContext, use} from 'react'
import type {PanGesture} from 'react-native-gesture-handler'
import type {SharedValue} from 'react-native-reanimated'
import type {GESTURE_SOURCE} from '../constants'
import type {PanHandlers} from './useGestureHandler'

interface GestureHandlers {
  contentPanGestureHandler: PanHandlers
  handlePanGestureHandler: PanHandlers
  /** Which of the two pans holds the sheet. @unreached */
  animatedGestureSource: SharedValue<GESTURE_SOURCE>
}

export const BottomSheetGestureHandlersContext = createContext<GestureHandlers | null>(null)

/** The pan over the content, with which the scrollables share the finger. */
export const BottomSheetDraggableContext = createContext<PanGesture | null>(null)

export function useMicroBottomSheetGestureHandlers() {
  const handlers = use(BottomSheetGestureHandlersContext)
  if (!handlers) throw new Error('Undefined BottomSheetGestureHandlersContext.Provider')
  return handlers
}
