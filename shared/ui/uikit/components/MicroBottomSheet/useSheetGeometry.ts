import {
  useFullScreenBottomSheetHeightWithWindowInsets,
  useFullScreenHeightWithWindowInsets,
} from '../../insets/fullScreenHeight'
import {HANDLE_OVERLAP} from './constants'
import type {MicroBottomSheetType} from './types'
import {useMicroBottomSheetHandleStyle} from './useMicroBottomSheetHandleStyle'

export function useSheetGeometry(type: MicroBottomSheetType, transparentHandle: boolean) {
  const screenHeight = useFullScreenHeightWithWindowInsets({safeHeight: false})
  const fullSheetHeight = useFullScreenBottomSheetHeightWithWindowInsets()
  const handle = useMicroBottomSheetHandleStyle({withInset: type === 'screen'})
  const paddingTop = transparentHandle ? 0 : handle.height - HANDLE_OVERLAP
  return {
    screenHeight,
    fullSheetHeight,
    paddingTop,
    fixedContentHeight: (type === 'screen' ? screenHeight : fullSheetHeight) - paddingTop,
  }
}
