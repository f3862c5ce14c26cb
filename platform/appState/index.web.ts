import type {Phone} from '../phone/contract'
import {createListeners} from '../phone/listeners'
import type {AppState, AppStateName} from './contract'

// A hidden browser tab is not an app in the background, whose socket would close: only the hand moves this one there.
let current: AppStateName = 'active'
const listeners = createListeners<AppStateName>()

export const appState: AppState = {
  current: () => current,
  subscribe: listeners.add,
  onceInFront(act) {
    if (!isAway()) return act()
    const actAtReturn = () => {
      if (isAway()) return
      unsubscribe()
      document.removeEventListener('visibilitychange', actAtReturn)
      act()
    }
    const unsubscribe = listeners.add(actAtReturn)
    document.addEventListener('visibilitychange', actAtReturn)
  },
}

const isAway = () => current !== 'active' || document.hidden

export const appStateHand: Pick<Phone, 'state'> = {
  state(state) {
    if (state === current) return
    current = state
    listeners.tellAll(state)
  },
}
