import {timeout} from '@vandro/ke-common/loading/timeout'
import {APP_VER} from '@vandro/ke-common/release/versions'
import {noop} from '@vandro/utils'
import {atom, getDefaultStore} from 'jotai'
import once from 'lodash/once'
import {deviceInfo} from '~/platform/deviceInfo'
import {updates} from '~/platform/updates'
import {logUpdateFailure} from './logUpdateFailure'

/** From the start of the script. The app stays covered until the check has ended, and in a lift that may take for ever. */
const CHECK_LIMIT_MS = 5000

/** After such a failure the client may never report a finished check, or only when nobody waits for it any more. */
export const hasSyncFailedAtom = atom(false)

/** Tells the update server who asks, and starts to download what it offers. Never fails. */
export const syncAtStartUp = once(async () => {
  // A build that names no update server, or one for developers.
  if (!updates.launch().isEnabled) return
  try {
    await timeout(CHECK_LIMIT_MS, sync())
  } catch (error) {
    logUpdateFailure('sync at startup', error)
    getDefaultStore().set(hasSyncFailedAtom, true)
  }
})

async function sync() {
  await updates.setExtraParameter('device-id', await deviceInfo.uniqueId())
  await updates.setExtraParameter('update-version', APP_VER)
  // How the download ends is read from the client's state.
  if ((await updates.check()) === 'available') updates.fetch().catch(noop)
}
