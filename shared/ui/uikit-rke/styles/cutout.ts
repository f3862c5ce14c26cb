import {IS_IOS} from '@vandro/utils-rn'
import {deviceInfo} from '~/platform/deviceInfo'
import {findIphoneModel} from '~/platform/iphoneModels'
import type {IphoneModel} from '~/platform/iphoneModels/contract'
import {screen} from '~/platform/screen'
import {statusBar} from '~/platform/statusBar'

const HOME_INDICATOR_HEIGHT = 34
const NO_CUTOUT_PROPS = {}

function thisIphone(): IphoneModel {
  const insets = screen.initialInsets()
  const known = findIphoneModel({modelId: deviceInfo.modelId(), insets, window: screen.window()})
  return (
    known ?? {hasNotch: insets.bottom > 0, hasDynamicIsland: false, inset: insets.top, cutoutEnd: insets.top}
  )
}

const iphone = IS_IOS ? thisIphone() : undefined

export const hasNotch = () => iphone?.hasNotch ?? false

export const hasDynamicIsland = () => iphone?.hasDynamicIsland ?? false

export const hasDisplayCutout = () => hasNotch() || hasDynamicIsland()

/** To the end of the status bar or, where something must begin under it, to that of the camera's cutout. */
export function getTopInset(toCutoutEnd = false) {
  if (!iphone) return statusBar.height() ?? 0
  return toCutoutEnd ? iphone.cutoutEnd : iphone.inset
}

export const getBottomInset = (): number => (hasDisplayCutout() ? HOME_INDICATOR_HEIGHT : 0)

/** @unreached */
export const getCutoutProps = () => iphone?.cutoutProps ?? NO_CUTOUT_PROPS
