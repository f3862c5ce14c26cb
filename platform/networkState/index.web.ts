/*
 * Tells the network's state from `navigator.onLine`: a browser on line counts as on wifi.
 */
import type {Network, NetworkState} from './contract'

const current = (): Network =>
  navigator.onLine
    ? {type: 'wifi', isConnected: true, details: {isConnectionExpensive: false, cellularGeneration: null}}
    : {type: 'none', isConnected: false, details: null}

export const networkState: NetworkState = {
  read: async () => current(),
  onChange(listener) {
    const tell = () => listener(current())
    // From a timer, so that the caller already holds `remove` when the first report comes.
    const first = setTimeout(tell)
    addEventListener('online', tell)
    addEventListener('offline', tell)
    return {
      remove() {
        // A listener that is removed at once hears nothing.
        clearTimeout(first)
        removeEventListener('online', tell)
        removeEventListener('offline', tell)
      },
    }
  },
}
