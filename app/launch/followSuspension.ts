import {NAVIGATION} from '@vandro/rke-navigation/NAVIGATION'
import {rkeNavigation} from '@vandro/rke-navigation/rkeNavigation'
import {getDefaultStore} from 'jotai'
import {getIsProfileSuspended, profileAtom} from '~/entities/ke-profile-entity'

/**
 * Leads a suspended profile to its own stack whenever the app learns of the suspension: at the start there may be an old
 * copy of the profile or none. Returns what ends it.
 */
export function followSuspension() {
  const store = getDefaultStore()
  return store.sub(profileAtom, () => {
    if (getIsProfileSuspended(store.get(profileAtom))) rkeNavigation.goTo(NAVIGATION.SuspendedProfileStack)
  })
}
