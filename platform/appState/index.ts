import {AppState as SystemAppState} from 'react-native'
import type {AppState} from './contract'

export const appState: AppState = {
  current: () => SystemAppState.currentState,
  subscribe(listener) {
    const subscription = SystemAppState.addEventListener('change', listener)
    return () => subscription.remove()
  },
}
