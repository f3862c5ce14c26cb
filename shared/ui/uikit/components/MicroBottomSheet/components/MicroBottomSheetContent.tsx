/*
 * Wraps the content in the sheet's content pan and puts the same gesture object in a context for
 * the scrollables inside.
 */
import type {PropsWithChildren} from 'react'
import {View} from 'react-native'
import {GestureDetector} from 'react-native-gesture-handler'
import {BottomSheetDraggableContext, useMicroBottomSheetGestureHandlers} from '../gestures/contexts'
import {useSheetPan} from '../gestures/useSheetPan'

interface Props extends PropsWithChildren {
  enableContentPanningGesture: boolean
}

export function MicroBottomSheetContent({enableContentPanningGesture, children}: Props) {
  const {contentPanGestureHandler} = useMicroBottomSheetGestureHandlers()
  // When panning is turned off the gesture is disabled, not removed, so the tree below keeps its
  // shape and its state.
  const pan = useSheetPan(contentPanGestureHandler, enableContentPanningGesture)
  return (
    <BottomSheetDraggableContext value={pan}>
      <GestureDetector gesture={pan}>
        <View collapsable={false}>{children}</View>
      </GestureDetector>
    </BottomSheetDraggableContext>
  )
}
