import {watchAccount} from '@vandro/ke-common/account/accountState'
import {timeout} from '@vandro/ke-common/loading/timeout'
import {noop} from '@vandro/utils'
import {createTurns} from '~/platform/turns'
import {SETTINGS_SAVE_TIMEOUT_MS} from '../constants'

const inTurn = createTurns()
const pendingSaves = new Set<Promise<unknown>>()
let saveCount = 0

/** The saves of all settings lists: a list that is returned to waits for those of its nested list too. */
export const settingsSaves = {
  /** Sends a request when the earlier ones have ended, so that the last change is also the last to arrive. */
  add(request: () => Promise<unknown>) {
    const isSameAccount = watchAccount()
    saveCount += 1
    const save = inTurn(() => {
      // After slow saves its turn may come while a list is loading.
      saveCount += 1
      return isSameAccount() ? request() : undefined
    })
    const pending: Promise<unknown> = timeout(SETTINGS_SAVE_TIMEOUT_MS, save)
      .catch(noop)
      .then(() => pendingSaves.delete(pending))
    pendingSaves.add(pending)
    return save
  },

  /** Never fails, and waits only so long for a slow save. */
  async settled() {
    while (pendingSaves.size > 0) await Promise.all(pendingSaves)
  },

  /** What it gives tells later whether a save has begun since now. */
  watch() {
    const count = saveCount
    return () => saveCount !== count
  },
}
