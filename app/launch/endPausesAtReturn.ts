import {appState} from '~/platform/appState'
import {networkState} from '~/platform/networkState'
import {endPauses} from '~/platform/patience'

/** What the app repeats by itself, such as opening the socket, waits no longer once it may work again. */
export function endPausesAtReturn() {
  appState.subscribe(state => {
    if (state === 'active') endPauses()
  })
  let isOffline = false
  networkState.onChange(({isConnected}) => {
    if (isConnected && isOffline) endPauses()
    isOffline = isConnected === false
  })
}
