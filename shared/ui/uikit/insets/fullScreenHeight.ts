import {useWindowDimensions} from 'react-native'
import {screen} from '~/platform/screen'
import {useScreenBreakpoint} from '../tokens/screenBreakpoint'
import {useWindowInsets} from './useWindowInsets'

const GAP_ABOVE_SHEET = {s: 8, m: 4}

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
