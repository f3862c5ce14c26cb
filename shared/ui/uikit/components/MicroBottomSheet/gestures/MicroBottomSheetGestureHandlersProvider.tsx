/*
 * Builds the handlers for the content's pan and the handle's pan and shares them through a
 * context. Both wrap one drag and one record of which pan is in charge, while each has its own
 * gesture state.
 */
import {type PropsWithChildren, useMemo} from 'react'
import {useSharedValue} from 'react-native-reanimated'
import {GESTURE_SOURCE} from '../constants'
import {useMicroBottomSheetContext} from '../MicroBottomSheetContext'
import {BottomSheetGestureHandlersContext} from './contexts'
import {useGestureEventsHandlers} from './useGestureEventsHandlers'
import {useGestureHandler} from './useGestureHandler'

export function MicroBottomSheetGestureHandlersProvider({children}: PropsWithChildren) {
  const {animatedContentGestureState, animatedHandleGestureState} = useMicroBottomSheetContext()
  // Both pans must get this same value: by comparing themselves with it, they know whether the
  // sheet is theirs.
  const source = useSharedValue<GESTURE_SOURCE>(GESTURE_SOURCE.UNDETERMINED)
  const drag = useGestureEventsHandlers()
  const content = useGestureHandler(GESTURE_SOURCE.CONTENT, animatedContentGestureState, source, drag)
  const handle = useGestureHandler(GESTURE_SOURCE.HANDLE, animatedHandleGestureState, source, drag)

  // Kept stable, so that a render of the provider alone doesn't rebuild the pans.
  const handlers = useMemo(
    () => ({
      contentPanGestureHandler: content,
      handlePanGestureHandler: handle,
      animatedGestureSource: source,
    }),
    [content, handle, source],
  )
  return <BottomSheetGestureHandlersContext value={handlers}>{children}</BottomSheetGestureHandlersContext>
}
