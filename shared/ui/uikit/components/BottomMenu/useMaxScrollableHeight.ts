import {useSheetRoom} from '../../insets/useSheetRoom'
import {useTheme} from '../../theme/useTheme'
import {useMicroBottomSheetHandleStyle} from '../MicroBottomSheet/useMicroBottomSheetHandleStyle'

/** How high a menu's list may grow before it scrolls. The top inset counts twice: some backdrop stays free to press. */
export function useMaxScrollableHeight() {
  const {insets, oldFonts} = useTheme()
  const {highestSheet} = useSheetRoom()
  const handle = useMicroBottomSheetHandleStyle()
  return highestSheet - handle.height - oldFonts.HeadingM.lineHeight - insets.top - insets.bottom
}
