import {BOARD_SCREEN_ID, clearErrorState, MAP_SCREEN_ID} from '@vandro/ke-common/loading/errorState'
import {noop} from '@vandro/utils'
import {NotificationController} from '~/entities/pushes'
import {appState} from '~/platform/appState'
import {askAnew} from '~/platform/http/underWay'
import {networkState} from '~/platform/networkState'
import {endPauses} from '~/platform/patience'

/** These load when they are drawn anew. The chats' screen looks for itself. */
const FAILED_SCREENS = [BOARD_SCREEN_ID, MAP_SCREEN_ID] as const

async function loadFailedScreens() {
  const {isConnected} = await networkState.read()
  if (isConnected) FAILED_SCREENS.forEach(clearErrorState)
}

function tryAgain() {
  endPauses()
  void NotificationController.keepAwayPushes()
  loadFailedScreens().catch(noop)
}

/**
 * What the app repeats by itself, such as opening the socket, waits no longer once it may work again. And no screen goes
 * on telling of a failure from before.
 */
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
