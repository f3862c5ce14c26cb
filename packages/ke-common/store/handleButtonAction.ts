import {NAVIGATION} from '@vandro/rke-navigation/NAVIGATION'
import {rkeNavigation} from '@vandro/rke-navigation/rkeNavigation'
import {tryOpenLink} from '@vandro/utils-rn'
import {setBalanceModal, setKeForm} from './shutters'
import type {AppThunk} from './types'

export const MODAL_ACTIONS = {
  OPEN_BALANCE: 'open_balance_modal',
  OPEN_KE_FORM: 'open_ke_form_modal',
  OPEN_SERVICE_CHECKBOX_HELP: 'OPEN_SERVICE_CHECKBOX_HELP',
} as const

/** The one form that takes a whole screen in place of a modal. */
const FULL_SCREEN_FORM = 'psychology'

export interface ServerButton {
  action?: {id: string; value?: string; params?: {refId?: string}} | null
  deeplink?: string | null
  link?: string | null
}

interface Options {
  fromPage?: string
  onSuccess?: () => void
}

/** Does what a button described by the server asks for. */
export const handleButtonAction =
  ({action, deeplink, link}: ServerButton, {fromPage, onSuccess}: Options = {}): AppThunk =>
  dispatch => {
    switch (action?.id) {
      case MODAL_ACTIONS.OPEN_BALANCE:
        dispatch(setBalanceModal({isVisible: true, onSuccess}))
        return
      case MODAL_ACTIONS.OPEN_KE_FORM: {
        const form = {type: action.value, fromPage, refId: action.params?.refId}
        if (form.type === FULL_SCREEN_FORM) rkeNavigation.goTo(NAVIGATION.KeForms, form)
        else dispatch(setKeForm(form))
        return
      }
      // The screen of the specialties shows this help itself.
      case MODAL_ACTIONS.OPEN_SERVICE_CHECKBOX_HELP:
        return
      default:
        tryOpenLink(deeplink || link)
    }
  }
