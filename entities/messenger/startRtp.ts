import {clearErrorState, MESSENGERS_SCREEN_ID} from '@vandro/ke-common/loading/errorState'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {logger} from '@vandro/ke-logger'
import {initRtp, rtp} from '@vandro/network/rtp/rtp'
import {SOCK_FAILURE_EVENT, SOCK_OPEN_EVENT} from '@vandro/network/rtp/rtpEvents'
import {noop} from '@vandro/utils'
import {onPausesEnd} from '~/platform/patience'
import {initMessengers, isReconnection, lookWithoutSocket} from './socket/initMessengers'
import {initChatMessageHandlers} from './socket/rawMessages'
import {getSelectedFilter} from './store/selectors'

/** Opens the realtime socket, which keeps trying by itself after a failure, and lets the messengers follow it. */
export const startRtp = (): AppThunk => dispatch => {
  dispatch(startRtpMessengers())
  initRtp().catch(noop)
}

let isStarted = false

/** The handlers stay for as long as the app runs, also across a log-out. */
const startRtpMessengers = (): AppThunk => (dispatch, getState) => {
  if (isStarted) return
  isStarted = true
  rtp.on(SOCK_OPEN_EVENT, () => {
    logger.debug({msgData: {}}, 'SOCK_OPEN_EVENT')
    clearErrorState(MESSENGERS_SCREEN_ID)
    void dispatch(initMessengers(isReconnection()))
  })
  const look = () => void dispatch(lookWithoutSocket())
  rtp.on(SOCK_FAILURE_EVENT, () => {
    if (!getSelectedFilter(getState())) look()
  })
  // With a push, and at a return to the app.
  onPausesEnd(look)
  initChatMessageHandlers(dispatch, getState)
}
