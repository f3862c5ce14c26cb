import {isEndOfSession} from '@vandro/network/session/watchSession'
import {showToast} from '~/shared/ui/uikit/components/Toast/toastApi'
import {SETTING_SAVING_ERROR_TEXT} from './profileCodes'

/** Tells of a failed save, unless a log-out or a refused session has ended it: the toast would lie over the login. */
export function showSavingError(error?: unknown) {
  if (!isEndOfSession(error)) showToast(SETTING_SAVING_ERROR_TEXT, {design: 'danger'})
}
