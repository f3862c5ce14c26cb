import {alert} from '~/platform/alert'
import type {ConfirmTexts} from './GeoSettingsScreenData'

/** Asks in the server's words. Where it names no confirming button, the step can't be taken. */
export function askToConfirm(
  {title, description, submitButtonText}: ConfirmTexts,
  {onConfirm, onCancel}: {onConfirm(): void; onCancel?(): void},
) {
  alert.show({
    title,
    message: description,
    buttons: [
      {text: 'Отмена', style: 'cancel', onPress: onCancel},
      ...(submitButtonText ? [{text: submitButtonText, onPress: onConfirm}] : []),
    ],
  })
}
