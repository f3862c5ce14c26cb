/*
 * Works out the height that is left for a sheet's content once its handle has taken its share.
 */
import {useSheetRoom} from '../../insets/useSheetRoom'
import {HANDLE_OVERLAP} from './constants'
import type {MicroBottomSheetType} from './types'
import {useMicroBottomSheetHandleStyle} from './useMicroBottomSheetHandleStyle'

export function useSheetGeometry(type: MicroBottomSheetType, transparentHandle: boolean) {
  const {windowHeight, highestSheet} = useSheetRoom()
  // A `screen` sheet reaches the top of the window, so its handle takes in the room above and the
  // padding grows with it.
  const handle = useMicroBottomSheetHandleStyle({withInset: type === 'screen'})
  const paddingTop = transparentHandle ? 0 : handle.height - HANDLE_OVERLAP
  return {
    windowHeight,
    highestSheet,
    paddingTop,
    fixedContentHeight: (type === 'screen' ? windowHeight : highestSheet) - paddingTop,
  }
}
