import {useSheetRoom} from '../../insets/useSheetRoom'
import {MICRO_BOTTOM_SHEET_HANDLE_HEIGHT, MICRO_BOTTOM_SHEET_HANDLE_TOP} from './constants'

/** With `withInset` the handle itself takes the room that a full-height sheet leaves above it. */
export function useMicroBottomSheetHandleStyle({withInset = false}: {withInset?: boolean} = {}) {
  const {roomAbove} = useSheetRoom()
  const inset = withInset ? roomAbove : 0
  return {
    offsetTop: roomAbove - inset,
    height: MICRO_BOTTOM_SHEET_HANDLE_HEIGHT + inset,
    pickerTop: MICRO_BOTTOM_SHEET_HANDLE_TOP + inset,
  }
}
