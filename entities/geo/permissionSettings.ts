import {noop} from '@vandro/utils'
import {goToSettingsIos, IS_ANDROID} from '@vandro/utils-rn'
import {permissions} from '~/platform/permissions'
import {showAlert} from '~/shared/ui/uikit'
import {checkGeoPermission, requestGeoPermission} from './geoPermission'

const openSettings = () => (IS_ANDROID ? permissions.openSettings('application') : goToSettingsIos())

/** Leads to the system's settings: the only way left once the position was refused for good. */
function showPermissionSettings() {
  showAlert({
    title: 'Разрешите доступ\nк вашему местоположению',
    message: 'Это можно сделать в настройках устройства.',
    positiveButtonText: 'Настройки',
    onPressPositiveButton: () => void openSettings().catch(noop),
  })
}

/** For a button that needs the position: asks for it, or leads to the settings where the system asks no more. */
export async function obtainGeoPermission(screen: string, withBackground = false) {
  const status = await checkGeoPermission()
  const answer = status === 'denied' ? await requestGeoPermission(screen, withBackground) : status
  // An iPhone has just asked, and a refusal is to be taken as one. Android may have refused without a dialog.
  if (answer === 'blocked' && (IS_ANDROID || status === 'blocked')) showPermissionSettings()
  return answer === 'granted'
}
