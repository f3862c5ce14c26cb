import {openStorePage} from '@vandro/ke-common/release/storePage'
import {showAlert} from '~/shared/ui/uikit/utils/showAlert'
import {UPDATE_TYPE_RECOMMENDED, UPDATE_TYPE_REQUIRED, type UpdateAvailabilityInfo} from './updateStatuses'

let wasRecommended = false

/** A required update is asked for every time, a recommended one once in a run. */
export function handleUpdateAvailabilityInfo({status, message}: UpdateAvailabilityInfo) {
  const toStore = {message, positiveButtonText: 'Обновить', onPressPositiveButton: openStorePage}
  if (status === UPDATE_TYPE_REQUIRED) {
    showAlert({...toStore, title: 'Обновите приложение', withCancelButton: false})
  } else if (status === UPDATE_TYPE_RECOMMENDED && !wasRecommended) {
    wasRecommended = true
    showAlert({...toStore, title: 'Пора обновить приложение', cancelButtonText: 'Позже'})
  }
}
