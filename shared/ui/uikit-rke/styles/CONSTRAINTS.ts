import {screen} from '~/platform/screen'
import {getTopInset} from './cutout'

const topInset = getTopInset()
const windowHeight = Math.round(screen.window().height)

/** The window as it was at the start: these sizes don't follow a turn of the phone or a split screen. */
export const CONSTRAINTS = {
  STATUS_BAR_HEIGHT: topInset,
  WINDOW_HEIGHT: windowHeight,
  WINDOW_WIDTH: Math.round(screen.window().width),
  WINDOW_HEIGHT_WITHOUT_STATUS_BAR: windowHeight - topInset,
  ACCESSORY_HEIGHT: 44,
  DEFAULT_BUTTON_HEIGHT: 44,
  DEFAULT_BUTTON_WIDTH: 44,
  IPHONE_X_STATUS_BAR_HEIGHT: 44,
  SMALL_BUTTON_HEIGHT: 30,
  BUTTON_MIN_WIDTH: 200,
  LARGE_BUTTON_HEIGHT: 54,
  DEFAULT_ICON_SIZE: 20,
  SMALL_ICON_SIZE: 15,
  BIG_ICON_SIZE: 25,
  L_ICON_SIZE: 24,
  SUBSCRIPTIONS_ICON_SIZE: 18,
  L_ACTIVITY_INDICATOR_SIZE: 36,
  FAB_SIZE: 56,
  NAVIGATION_BAR_HEIGHT: 44,
} as const
