import {
  addEventListener,
  configure,
  fetch,
  type NetInfoState,
  NetInfoStateType,
} from '@react-native-community/netinfo'
import type {Network, NetworkState} from './contract'

let isConfigured = false

/** Left alone, the library also asks a foreign server every minute whether the internet can be reached. */
function askOnlyThePhone() {
  if (isConfigured) return
  isConfigured = true
  configure({reachabilityShouldRun: () => false})
}

const networkOf = (state: NetInfoState): Network => ({
  type: state.type,
  // The library says no for as long as it doesn't know.
  isConnected: state.type === NetInfoStateType.unknown ? null : state.isConnected,
  details: state.details && {
    isConnectionExpensive: state.details.isConnectionExpensive,
    cellularGeneration: state.type === NetInfoStateType.cellular ? state.details.cellularGeneration : null,
  },
})

export const networkState: NetworkState = {
  async read() {
    askOnlyThePhone()
    return networkOf(await fetch())
  },
  onChange(listener) {
    askOnlyThePhone()
    return {remove: addEventListener(state => listener(networkOf(state)))}
  },
}
