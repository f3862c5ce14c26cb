import {type KeyboardEventName as SystemEventName, Keyboard as SystemKeyboard} from 'react-native'
import type {Keyboard, KeyboardEventName} from './contract'

const systemEvents: Record<KeyboardEventName, SystemEventName> = {
  willShow: 'keyboardWillShow',
  didShow: 'keyboardDidShow',
  willHide: 'keyboardWillHide',
  didHide: 'keyboardDidHide',
}

export const keyboard: Keyboard = {
  subscribe(event, listener) {
    const hides = event === 'willHide' || event === 'didHide'
    const subscription = SystemKeyboard.addListener(
      systemEvents[event],
      ({endCoordinates, duration, easing}) =>
        // A hidden iPhone keyboard still has its height, below the screen's edge.
        listener({height: hides ? 0 : endCoordinates.height, duration, easing}),
    )
    return () => subscription.remove()
  },
  isShown: () => SystemKeyboard.isVisible(),
  dismiss: () => SystemKeyboard.dismiss(),
}
