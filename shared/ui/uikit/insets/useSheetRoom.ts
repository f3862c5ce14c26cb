import {useWindowDimensions} from 'react-native'
import {useScreenBreakpoint} from '../tokens/screenBreakpoint'
import {useWindowInsets} from './useWindowInsets'

export const GAP_ABOVE_SHEET = {s: 8, m: 4}

/** What sheets have of the app's window. A split screen makes that lower than the phone's screen. */
export function useSheetRoom() {
  const {height} = useWindowDimensions()
  const {top} = useWindowInsets()
  /** What the highest sheet leaves free. */
  const roomAbove = top + GAP_ABOVE_SHEET[useScreenBreakpoint()]
  return {
    windowHeight: height,
    belowStatusBar: height - top,
    roomAbove,
    highestSheet: height - roomAbove,
  }
}
