import type {OsName} from '~/platform/os/contract'

/** The margin that is added to the safe area's bottom, by the kind of bar that the phone has there. */
export interface AdditionalInsets {
  insetAndroidWithNavigationBar: number
  insetAndroidWithGestureBar: number
  insetAndroidWithoutBars: number
  insetIOSWithBottomBar: number
  insetIOSWithoutBars: number
}

const MARGIN_OF_BAR = {
  androidNavigationBar: 'insetAndroidWithNavigationBar',
  androidGestureBar: 'insetAndroidWithGestureBar',
  androidWithoutBars: 'insetAndroidWithoutBars',
  iosBottomBar: 'insetIOSWithBottomBar',
  iosWithoutBars: 'insetIOSWithoutBars',
} as const

type BottomBarKind = keyof typeof MARGIN_OF_BAR

export interface WindowInsets {
  top: number
  /** The safe area's bottom and `additionalBottom` together. */
  bottom: number
  additionalBottom: number
  state: BottomBarKind | 'withoutAdditionalInsets'
}

/** Android doesn't tell which navigation is on: the three-button bar is known by its height. */
const MIN_NAVIGATION_BAR_HEIGHT = 35

function bottomBarKind(osName: OsName, safeBottom: number): BottomBarKind {
  if (osName === 'ios') return safeBottom > 0 ? 'iosBottomBar' : 'iosWithoutBars'
  if (safeBottom === 0) return 'androidWithoutBars'
  return safeBottom < MIN_NAVIGATION_BAR_HEIGHT ? 'androidGestureBar' : 'androidNavigationBar'
}

export function addBottomMargin(
  osName: OsName,
  {top, bottom}: {top: number; bottom: number},
  margins: AdditionalInsets,
): WindowInsets {
  const state = bottomBarKind(osName, bottom)
  const additionalBottom = margins[MARGIN_OF_BAR[state]]
  return {top, bottom: bottom + additionalBottom, additionalBottom, state}
}
