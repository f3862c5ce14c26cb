import {SETTING_SAVING_ERROR_TEXT} from '~/entities/ke-profile-entity'
import {showToast} from '~/shared/ui/uikit'

export const showSavingError = () => showToast(SETTING_SAVING_ERROR_TEXT, {design: 'danger'})

/** How the analytics name the change of a switch: "0,1". */
export const toggleChangeText = (wasOn: boolean | undefined, isOn: boolean) =>
  `${wasOn ? 1 : 0},${isOn ? 1 : 0}`
