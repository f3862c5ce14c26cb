/*
 * Opens the toolkit's own dialog. Nothing can close that from code, and `undefined` tells the
 * queue so.
 */
import {Alert as SystemAlert} from 'react-native'
import {os} from '../os'
import {alertsInTurn} from './alertsInTurn'

export const alert = alertsInTurn(
  ({title = '', message, buttons, cancelable = false}, onDismiss) => {
    SystemAlert.alert(title, message, buttons, {cancelable, onDismiss})
    return undefined
  },
  {losesDialogs: os.name === 'android'},
)
