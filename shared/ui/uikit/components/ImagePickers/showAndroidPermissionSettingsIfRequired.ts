import {DomainEnum, LogTags, logger} from '@vandro/ke-logger'
import {permissions} from '~/platform/permissions'
import {showAlert} from '../../utils/showAlert'

/** On an iPhone too, in spite of its name: else "Сделать фото" would do nothing there, and not say why. */
export async function showAndroidPermissionSettingsIfRequired() {
  const {camera} = await permissions.check('camera')
  if (camera === 'granted') return
  showAlert({
    title: 'Разрешите доступ к камере',
    message: 'Это можно сделать в настройках устройства',
    positiveButtonText: 'Настройки',
    onPressPositiveButton: openSettings,
  })
}

function openSettings() {
  permissions.openSettings('application').catch(error => {
    // Without a blank between the two: the log's readers know it so.
    const message = `${LogTags.ImagePicking}Failed to open App Permissions Settings`
    logger.error({msgData: {error}, tags: [DomainEnum.KE_CORE]}, message)
  })
}
