// No screen reaches these: a sheet takes `useSheetRoom`.
import {useWindowDimensions} from 'react-native'
import {screen} from '~/platform/screen'
import {useScreenBreakpoint} from '../tokens/screenBreakpoint'
import {GAP_ABOVE_SHEET} from './useSheetRoom'
import {useWindowInsets} from './useWindowInsets'

/** The height of the whole screen; with `safeHeight`, or without options, less the status bar. */
export function useFullScreenHeightWithWindowInsets(
  {safeHeight}: {safeHeight?: boolean} = {safeHeight: true},
) {
  const {top} = useWindowInsets()
  // Only to be drawn again when the phone turns or unfolds.
  useWindowDimensions()
  return screen.size().height - (safeHeight ? top : 0)
}

export function useFullScreenBottomSheetHeightWithWindowInsets() {
  return useFullScreenHeightWithWindowInsets() - GAP_ABOVE_SHEET[useScreenBreakpoint()]
}
