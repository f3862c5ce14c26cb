import {type KeyboardEventName as SystemEventName, Keyboard as SystemKeyboard} from 'react-native'
import {os} from '../os'
import {screen} from '../screen'
import type {Keyboard, KeyboardEventName} from './contract'

const systemEvents: Record<KeyboardEventName, SystemEventName> = {
  willShow: 'keyboardWillShow',
  didShow: 'keyboardDidShow',
  willHide: 'keyboardWillHide',
  didHide: 'keyboardDidHide',
}

/** Android leaves out its bar by itself. */
const aboveBar = (height: number) =>
  os.select({android: height, ios: Math.max(0, height - screen.initialInsets().bottom)})

export const keyboard: Keyboard = {
  subscribe(event, listener) {
    const hides = event === 'willHide' || event === 'didHide'
    const subscription = SystemKeyboard.addListener(
      systemEvents[event],
      ({endCoordinates, duration, easing}) =>
        // A hidden iPhone keyboard still has its height, below the screen's edge.
        listener({height: hides ? 0 : aboveBar(endCoordinates.height), duration, easing}),
    )
    return () => subscription.remove()
  },
  isShown: () => SystemKeyboard.isVisible(),
  dismiss: () => SystemKeyboard.dismiss(),
}
