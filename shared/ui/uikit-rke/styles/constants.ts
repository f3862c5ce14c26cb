import {IS_ANDROID} from '@vandro/utils-rn'
import {CONSTRAINTS} from './CONSTRAINTS'

/** No screen reaches this. */
export const IS_ANDROID_WITH_NOTCH = IS_ANDROID && CONSTRAINTS.STATUS_BAR_HEIGHT > 24

export const DEFAULT_BORDER_RADIUS = 8

/** Below this major version of Android two maps can't be mounted at once. In spite of the name, it can itself. */
export const MAX_ANDROID_VERSION_NOT_SUPPORTED_DOUBLE_MAP = 9

export const SNACKBAR_DURATION_SHORT = 5000

export const keyboardProps = {behavior: 'padding'} as const

export const DEFAULT_HIT_SLOP = {left: 12, right: 12, top: 12, bottom: 12}
