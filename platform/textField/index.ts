/*
 * Sets the phone's field apart from a browser's: most styles and props stay empty, and Android
 * gets its own way to focus.
 */
import {KeyboardController} from 'react-native-keyboard-controller'
import {os} from '../os'
import type {TextField} from './contract'

export const textField: TextField = {
  bareStyle: {},
  clipStyle: {overflow: 'hidden'},
  keepsFocus: {},
  keepsTap: {},
  focus(field) {
    // An already focused field needs the keyboard asked for directly.
    if (os.name === 'android' && field?.isFocused?.()) KeyboardController.setFocusTo('current')
    else field?.focus()
  },
  addsExtraHeight: os.name === 'android',
  growingStyle: {},
  scrollingStyle: {},
}
