/*
 * Plays a phone's keyboard in a browser. `dismiss` and `keyboardHand` both go through `slideTo`,
 * which changes the one shared height and tells the listeners.
 */
import {os} from '../os/index.web'
import type {Phone} from '../phone/contract'
import {createListeners} from '../phone/listeners'
import {currentInsets} from '../screen/insets'
import type {Keyboard, KeyboardEventName, KeyboardMove} from './contract'

const IPHONE_SLIDE_MS = 250

const listeners = {
  willShow: createListeners<KeyboardMove>(),
  didShow: createListeners<KeyboardMove>(),
  willHide: createListeners<KeyboardMove>(),
  didHide: createListeners<KeyboardMove>(),
}

let shownHeight = 0

/** From the screen's edge. */
export const keyboardHeight = () => shownHeight

function slideTo(height: number) {
  if (height === shownHeight) return
  // Stored before anyone is told, so a listener that asks `isShown` gets the new answer.
  shownHeight = height
  // Listeners hear the height less the bottom inset: 300 over an inset of 34 gives 266, and a
  // hide, which would give -34, is held at 0.
  const move: KeyboardMove = {
    height: Math.max(0, height - currentInsets().bottom),
    duration: os.select({android: 0, ios: IPHONE_SLIDE_MS}),
    easing: 'keyboard',
  }
  const [will, did]: KeyboardEventName[] = height > 0 ? ['willShow', 'didShow'] : ['willHide', 'didHide']
  if (will && os.name === 'ios') listeners[will].tellAll(move)
  if (did) listeners[did].tellAll(move)
}

export const keyboard: Keyboard = {
  subscribe: (event, listener) => listeners[event].add(listener),
  isShown: () => shownHeight > 0,
  dismiss() {
    if (document.activeElement instanceof HTMLElement) document.activeElement.blur()
    slideTo(0)
  },
}

export const keyboardHand: Pick<Phone, 'keyboard'> = {keyboard: slideTo}
