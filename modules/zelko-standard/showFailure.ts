/*
 * Shows a danger toast; a null, undefined or empty message gives the general text.
 */
import {showToast} from '~/shared/ui/uikit'

export const showFailure = (message?: string | null) =>
  showToast(message || 'Что-то пошло не так', {design: 'danger'})
