import {getDefaultStore} from 'jotai'
import {profileIdAtom} from '~/entities/ke-profile-entity'
import {withPushSender} from '~/entities/pushes'

/** Tells the push sender whose phone this is now. */
export function reportDevice(onlyNews = false) {
  const profileId = getDefaultStore().get(profileIdAtom) || null
  void withPushSender(({pushDeviceUpdate}) => pushDeviceUpdate(profileId, undefined, onlyNews))
}
