import type {Phone} from '../phone/contract'
import {createListeners} from '../phone/listeners'
import type {AppState, AppStateName} from './contract'
import {onceInFront} from './onceInFront'

// A hidden browser tab is not an app in the background, whose socket would close: only the hand moves this one there.
let current: AppStateName = 'active'
const listeners = createListeners<AppStateName>()

export const appState: AppState = {
  current: () => current,
  subscribe: listeners.add,
  isInFront: () => current === 'active' && !document.hidden,
  watchFront(listener) {
    const unsubscribe = listeners.add(() => listener())
    document.addEventListener('visibilitychange', listener)
    return () => {
      unsubscribe()
      document.removeEventListener('visibilitychange', listener)
    }
  },
  onceInFront: act => onceInFront(appState, act),
}

export const appStateHand: Pick<Phone, 'state'> = {
  state(state) {
    if (state === current) return
    current = state
    listeners.tellAll(state)
  },
}
