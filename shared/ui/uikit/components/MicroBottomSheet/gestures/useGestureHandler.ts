/*
 * Stands between one pan and the shared drag, recording the pan's state and letting its changes
 * and its end through only while it is the active source.
 */
import {useMemo} from 'react'
import {State} from 'react-native-gesture-handler'
import type {SharedValue} from 'react-native-reanimated'
import {GESTURE_SOURCE} from '../constants'

export interface PanHandlers {
  handleOnStart(): void
  handleOnChange(event: {changeY: number}): void
  handleOnEnd(event: {velocityY: number}): void
  handleOnFinalize(): void
}

/** Lets a pan reach the drag until the other one starts: the sheet follows the finger that came last. */
export function useGestureHandler(
  source: GESTURE_SOURCE,
  state: SharedValue<State>,
  activeSource: SharedValue<GESTURE_SOURCE>,
  drag: PanHandlers,
) {
  return useMemo(
    (): PanHandlers => ({
      handleOnStart: () => {
        'worklet'
        state.value = State.ACTIVE
        activeSource.value = source
        drag.handleOnStart()
      },
      handleOnChange: event => {
        'worklet'
        if (activeSource.value === source) drag.handleOnChange(event)
      },
      handleOnEnd: event => {
        'worklet'
        // If the handle's pan starts during the content's, the end of the content's pan is dropped
        // here and can't release a sheet that the handle still holds.
        if (activeSource.value !== source) return
        activeSource.value = GESTURE_SOURCE.UNDETERMINED
        drag.handleOnEnd(event)
      },
      // Not filtered by source: either pan clears the touch mark, even after losing the sheet.
      handleOnFinalize: () => {
        'worklet'
        state.value = State.END
        drag.handleOnFinalize()
      },
    }),
    [source, state, activeSource, drag],
  )
}
