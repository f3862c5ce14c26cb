import {type KeyboardEventName as SystemEventName, Keyboard as SystemKeyboard} from 'react-native'
import {KeyboardController, KeyboardEvents} from 'react-native-keyboard-controller'
import {os} from '../os'
import {screen} from '../screen'
import type {Keyboard, KeyboardEventName} from './contract'

const eventsOfIos: Record<KeyboardEventName, SystemEventName> = {
  willShow: 'keyboardWillShow',
  didShow: 'keyboardDidShow',
  willHide: 'keyboardWillHide',
  didHide: 'keyboardDidHide',
}

const aboveBar = (height: number) => Math.max(0, height - screen.initialInsets().bottom)

/** Since Android 11 the toolkit hears nothing of a keyboard that a system window of the app has called. */
const android: Keyboard = {
  subscribe(event, listener) {
    if (event === 'willShow' || event === 'willHide') return () => {}
    const subscription = KeyboardEvents.addListener(
      event === 'didShow' ? 'keyboardDidShow' : 'keyboardDidHide',
      move => listener({height: aboveBar(move.height), duration: 0, easing: 'keyboard'}),
    )
    return () => subscription.remove()
  },
  isShown: () => KeyboardController.isVisible(),
  dismiss: () => SystemKeyboard.dismiss(),
}

const ios: Keyboard = {
  subscribe(event, listener) {
    const hides = event === 'willHide' || event === 'didHide'
    const subscription = SystemKeyboard.addListener(
      eventsOfIos[event],
      ({endCoordinates, duration, easing}) =>
        // A hidden keyboard still has its height, below the screen's edge.
        listener({height: hides ? 0 : aboveBar(endCoordinates.height), duration, easing}),
    )
    return () => subscription.remove()
  },
  isShown: () => SystemKeyboard.isVisible(),
  dismiss: () => SystemKeyboard.dismiss(),
}

export const keyboard = os.select({android, ios})
