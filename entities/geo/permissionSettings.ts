import {noop} from '@vandro/utils'
import {goToSettingsIos, IS_ANDROID} from '@vandro/utils-rn'
import {permissions} from '~/platform/permissions'
import type {PermissionName} from '~/platform/permissions/contract'
import {showAlert} from '~/shared/ui/uikit'

const openSettings = () => (IS_ANDROID ? permissions.openSettings('application') : goToSettingsIos())

/** Leads to the system's settings: the only way left once the position was refused for good. */
export function showPermissionSettings() {
  showAlert({
    title: 'Разрешите доступ\nк вашему местоположению',
    message: 'Это можно сделать в настройках устройства.',
    positiveButtonText: 'Настройки',
    onPressPositiveButton: () => void openSettings().catch(noop),
  })
}

export async function showPermissionSettingsIfRequired(name: PermissionName) {
  if ((await permissions.check(name))[name] === 'blocked') showPermissionSettings()
}

export async function showAndroidPermissionSettingsIfRequired() {
  if (IS_ANDROID) await showPermissionSettingsIfRequired('locationWhenInUse')
}
