/*
 * Plays Android's back button in a browser. A press goes to the system windows, then to an open
 * `Modal`, then to the subscribers from the last to the first, and sends the app to the background
 * when none of them handles it.
 */
import {appStateHand} from '../appState/index.web'
import type {Phone} from '../phone/contract'
import {systemWindowTakesBack} from '../phone/systemWindow'
import type {Back} from './contract'

const subscribers: {handle: () => boolean}[] = []

export const back: Back = {
  subscribe(handler) {
    // An object of its own for each subscription lets two with the same handler end separately.
    const subscriber = {handle: handler}
    subscribers.push(subscriber)
    return () => {
      const index = subscribers.indexOf(subscriber)
      if (index !== -1) subscribers.splice(index, 1)
    }
  },
}

/** In a browser the toolkit's `Modal` asks to be closed at the Escape key, and then stops the event. */
function modalTakesBack(): boolean {
  let passedOn = false
  const notePassing = () => {
    passedOn = true
  }
  window.addEventListener('keyup', notePassing)
  // Dispatching is synchronous: unless a modal stops the event, it has bubbled up to the window
  // and set `passedOn` by the next line.
  document.dispatchEvent(new KeyboardEvent('keyup', {key: 'Escape', bubbles: true}))
  window.removeEventListener('keyup', notePassing)
  return !passedOn
}

export const backHand: Pick<Phone, 'back'> = {
  back() {
    if (systemWindowTakesBack() || modalTakesBack()) return
    // Works on a copy, since `reverse` changes its array and a handler may end its subscription
    // meanwhile.
    const handled = [...subscribers].reverse().some(subscriber => subscriber.handle())
    if (!handled) appStateHand.state('background')
  },
}
