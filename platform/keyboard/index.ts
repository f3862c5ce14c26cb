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

const aboveBar = (height: number) => Math.max(0, height - screen.insets().bottom)

/**
 * The beginning of a slide has its end's height already, and bars rise with it. Of a keyboard that goes with its window
 * only the end is told.
 */
const movesOfAndroid = {
  didShow: ['keyboardWillShow', 'keyboardDidShow'],
  didHide: ['keyboardWillHide', 'keyboardDidHide'],
  willShow: [],
  willHide: [],
} as const

/** Since Android 11 the toolkit hears nothing of a keyboard that a system window of the app has called. */
const android: Keyboard = {
  subscribe(event, listener) {
    const subscriptions = movesOfAndroid[event].map(name =>
      KeyboardEvents.addListener(name, ({height}) =>
        listener({height: aboveBar(height), duration: 0, easing: 'keyboard'}),
      ),
    )
    return () => {
      for (const subscription of subscriptions) subscription.remove()
    }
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
