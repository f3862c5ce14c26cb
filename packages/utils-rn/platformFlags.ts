import {os} from '~/platform/os'
import type {OsName} from '~/platform/os/contract'

export const IS_ANDROID = os.name === 'android'
export const IS_IOS = os.name === 'ios'

export const isAndroid = () => IS_ANDROID
export const isIOS = () => IS_IOS

/** The API level on Android, 17 on iOS 17.2. */
export const osVersion = Number.parseInt(String(os.version), 10)
/** Despite its name it keeps the minor part: 17.2. */
export const majorIOSVersion = Number.parseFloat(String(os.version))

export const ANDROID_LOLLIPOP_API_VERSION = 21
const ANDROID_10_API_VERSION = 29

export const IS_ANDROID_10 = IS_ANDROID && osVersion === ANDROID_10_API_VERSION
export const IS_ANDROID_10_AND_BELOW = IS_ANDROID && osVersion <= ANDROID_10_API_VERSION

export function platformSelect<T>(values: Record<OsName, T>): T
export function platformSelect<T>(values: Partial<Record<OsName, T>>): T | undefined
export function platformSelect<T>(values: Partial<Record<OsName, T>>) {
  return values[os.name]
}

/** Whether a screen is left by a swipe. Android has its back button for that. */
export const getPlatformGestureEnabled = (isEnabled: boolean) => IS_IOS && isEnabled
