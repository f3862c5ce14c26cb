import {useSheetRoom} from '../../insets/useSheetRoom'
import {useTheme} from '../../theme/useTheme'
import {useMicroBottomSheetHandleStyle} from '../MicroBottomSheet/useMicroBottomSheetHandleStyle'

/** How high the list of a menu may grow before it scrolls. */
export function useMaxScrollableHeight() {
  const {insets, oldFonts} = useTheme()
  const {highestSheet} = useSheetRoom()
  const handle = useMicroBottomSheetHandleStyle()
  return highestSheet - handle.height - oldFonts.HeadingM.lineHeight - insets.top - insets.bottom
}
