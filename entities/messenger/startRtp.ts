import type {AppThunk} from '@vandro/ke-common/store/types'
import {initRtp} from '@vandro/network/rtp/rtp'
import {noop} from '@vandro/utils'

/** Opens the realtime socket, which keeps trying by itself after a failure. */
export const startRtp = (): AppThunk => () => {
  initRtp().catch(noop)
}
