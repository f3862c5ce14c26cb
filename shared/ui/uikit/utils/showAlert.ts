/*
 * Builds a list of buttons from flat options and hands it to the platform's alert. Nothing is
 * returned: what the user chose is told only through the two handlers.
 */
import {alert} from '~/platform/alert'
import type {AlertButton} from '~/platform/alert/contract'

export interface ShowAlertOptions {
  title?: string
  message?: string
  positiveButtonText?: string
  onPressPositiveButton?: () => void
  cancelButtonText?: string
  onPressCancel?: () => void
  withPositiveButton?: boolean
  withCancelButton?: boolean
  cancelable?: boolean
}

export function showAlert({
  title,
  message,
  positiveButtonText = 'Хорошо',
  onPressPositiveButton,
  cancelButtonText = 'Отмена',
  onPressCancel,
  withPositiveButton = true,
  withCancelButton = true,
  cancelable = false,
}: ShowAlertOptions) {
  // Cancelling goes in before agreeing. With both switched off the alert gets an empty list.
  const buttons: AlertButton[] = []
  if (withCancelButton) buttons.push({text: cancelButtonText, onPress: onPressCancel, style: 'cancel'})
  if (withPositiveButton) buttons.push({text: positiveButtonText, onPress: onPressPositiveButton})
  alert.show({title, message, buttons, cancelable})
}
