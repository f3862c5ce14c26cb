import {NotificationController} from '~/entities/pushes'
import {appState} from '~/platform/appState'
import {askAnew} from '~/platform/http/underWay'
import {networkState} from '~/platform/networkState'
import {endPauses} from '~/platform/patience'

function tryAgain() {
  endPauses()
  void NotificationController.keepAwayPushes()
}

/** What the app repeats by itself, such as opening the socket, waits no longer once it may work again. */
export function tryAgainAtReturn() {
  appState.subscribe(state => {
    if (state === 'active') tryAgain()
  })
  let last: string | undefined
  networkState.onChange(({isConnected, type}) => {
    if (isConnected && last !== undefined && last !== type) {
      // What was asked by the old connection may never be answered.
      askAnew()
      tryAgain()
    }
    last = isConnected ? type : 'none'
  })
}
