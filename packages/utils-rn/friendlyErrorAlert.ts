import {alert} from '~/platform/alert'
import type {AlertContent} from '~/platform/alert/contract'

export const SOMETHING_BROKE = {title: 'Что-то сломалось', message: 'Попробуйте ещё раз — должно сработать.'}

/** A system alert that keeps the complaint of a JSON parser from the specialist. */
export function friendlyErrorAlert({title = '', message, buttons, cancelable = false}: AlertContent) {
  const texts = message?.includes('JSON Parse error:') ? SOMETHING_BROKE : {title, message}
  alert.show({...texts, buttons, cancelable})
}
