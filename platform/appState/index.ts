/*
 * Reads the system's state afresh at each question and passes its changes on.
 */
import {AppState as SystemAppState} from 'react-native'
import type {AppState} from './contract'
import {onceInFront} from './onceInFront'

const subscribe: AppState['subscribe'] = listener => {
  const subscription = SystemAppState.addEventListener('change', listener)
  return () => subscription.remove()
}

export const appState: AppState = {
  current: () => SystemAppState.currentState,
  subscribe,
  // Rules out only these two, so "unknown" at the very start counts as in front, and `onceInFront`
  // acts at once then.
  isInFront: () => SystemAppState.currentState !== 'background' && SystemAppState.currentState !== 'inactive',
  watchFront: listener => subscribe(() => listener()),
  onceInFront: act => onceInFront(appState, act),
}
