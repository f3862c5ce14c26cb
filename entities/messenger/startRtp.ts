import type {AppThunk} from '@vandro/ke-common/store/types'
import {logger} from '@vandro/ke-logger'
import {initRtp, rtp} from '@vandro/network/rtp/rtp'
import {SOCK_OPEN_EVENT} from '@vandro/network/rtp/rtpEvents'
import {noop} from '@vandro/utils'
import {initMessengers, isReconnection} from './socket/initMessengers'
import {initChatMessageHandlers} from './socket/rawMessages'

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
    void dispatch(initMessengers(isReconnection()))
  })
  initChatMessageHandlers(dispatch, getState)
}
