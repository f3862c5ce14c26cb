import {isSessionEnding} from '@vandro/network/session/watchSession'
import {SETTING_SAVING_ERROR_TEXT} from '~/entities/ke-profile-entity'
import {showToast} from '~/shared/ui/uikit'

/** Nothing when the session was refused: the toast would lie over the login. */
export const showSavingError = () =>
  isSessionEnding() || showToast(SETTING_SAVING_ERROR_TEXT, {design: 'danger'})

/** How the analytics name the change of a switch: "0,1". */
export const toggleChangeText = (wasOn: boolean | undefined, isOn: boolean) =>
  `${wasOn ? 1 : 0},${isOn ? 1 : 0}`
