import {watchAccount} from '@vandro/ke-common/account/accountState'
import {timeout} from '@vandro/ke-common/loading/timeout'
import {noop} from '@vandro/utils'
import {createTurns} from '~/platform/turns'
import {SETTINGS_SAVE_TIMEOUT_MS} from '../constants'

const inTurn = createTurns()
const pendingSaves = new Set<Promise<unknown>>()
let saveCount = 0
let unfinishedCount = 0

/** The saves of all settings screens: a list that is returned to waits for those of the screen just left. */
export const settingsSaves = {
  /** Sends a request when the earlier ones have ended, so that the last change is also the last to arrive. */
  add<Answer>(request: () => Promise<Answer>) {
    const isSameAccount = watchAccount()
    saveCount += 1
    unfinishedCount += 1
    const save = inTurn(async () => {
      // After slow saves its turn may come while a list is loading.
      saveCount += 1
      return isSameAccount() ? request() : undefined
    }).finally(() => {
      unfinishedCount -= 1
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

  /** The end of the saves that `settled` has given up on; nothing when there are none. */
  overdue: () => (unfinishedCount > 0 ? inTurn(noop) : undefined),

  /** What it gives tells later whether a save has begun since now. */
  watch() {
    const count = saveCount
    return () => saveCount !== count
  },
}
