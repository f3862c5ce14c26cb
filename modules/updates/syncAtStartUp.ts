import {APP_VER} from '@vandro/ke-common/release/versions'
import {noop} from '@vandro/utils'
import {atom, getDefaultStore} from 'jotai'
import once from 'lodash/once'
import {deviceInfo} from '~/platform/deviceInfo'
import {updates} from '~/platform/updates'
import {logUpdateFailure} from './logUpdateFailure'

/** After such a failure the client may never report a finished check. */
export const hasSyncFailedAtom = atom(false)

/** Tells the update server who asks, and starts to download what it offers. Never fails. */
export const syncAtStartUp = once(async () => {
  // A build that names no update server, or one for developers.
  if (!updates.launch().isEnabled) return
  try {
    await updates.setExtraParameter('device-id', await deviceInfo.uniqueId())
    await updates.setExtraParameter('update-version', APP_VER)
    // How the download ends is read from the client's state.
    if ((await updates.check()) === 'available') updates.fetch().catch(noop)
  } catch (error) {
    logUpdateFailure('sync at startup', error)
    getDefaultStore().set(hasSyncFailedAtom, true)
  }
})
