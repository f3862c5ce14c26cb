import {Alert as SystemAlert} from 'react-native'
import type {Alert} from './contract'

export const alert: Alert = {
  show({title = '', message, buttons = [], cancelable = false}) {
    // Given an empty list, Android draws a dialog without buttons, which nobody could close.
    SystemAlert.alert(title, message, buttons.length > 0 ? buttons : undefined, {cancelable})
  },
}
