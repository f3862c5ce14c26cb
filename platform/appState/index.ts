import {AppState as SystemAppState} from 'react-native'
import type {AppState} from './contract'

const isAway = () =>
  SystemAppState.currentState === 'background' || SystemAppState.currentState === 'inactive'

export const appState: AppState = {
  current: () => SystemAppState.currentState,
  subscribe(listener) {
    const subscription = SystemAppState.addEventListener('change', listener)
    return () => subscription.remove()
  },
  onceInFront(act) {
    if (!isAway()) return act()
    const unsubscribe = appState.subscribe(() => {
      if (isAway()) return
      unsubscribe()
      act()
    })
  },
}
