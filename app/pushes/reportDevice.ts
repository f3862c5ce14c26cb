import {getDefaultStore} from 'jotai'
import {profileIdAtom} from '~/entities/ke-profile-entity'
import {withPushSender} from '~/entities/pushes'

/** Tells the push sender whose phone this is now. */
export function reportDevice() {
  void withPushSender(({pushDeviceUpdate}) => pushDeviceUpdate(getDefaultStore().get(profileIdAtom) || null))
}
