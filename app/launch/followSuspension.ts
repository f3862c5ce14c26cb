import {NAVIGATION} from '@vandro/rke-navigation/NAVIGATION'
import {rkeNavigation} from '@vandro/rke-navigation/rkeNavigation'
import {getDefaultStore} from 'jotai'
import {getIsProfileSuspended, profileAtom} from '~/entities/ke-profile-entity'

/**
 * Leads a suspended profile to its own stack whenever the app learns of the suspension: at the start there may be an old
 * copy of the profile or none. A restored one is led back, whoever has restored it: the specialist here or on another
 * phone, or support. Returns what ends it.
 */
export function followSuspension() {
  const store = getDefaultStore()
  let wasSuspended = getIsProfileSuspended(store.get(profileAtom))
  return store.sub(profileAtom, () => {
    const profile = store.get(profileAtom)
    const isSuspended = getIsProfileSuspended(profile)
    if (isSuspended) rkeNavigation.goTo(NAVIGATION.SuspendedProfileStack)
    else if (wasSuspended && profile) {
      rkeNavigation.goTo(NAVIGATION.AuthorizedStack)
      rkeNavigation.goTo(NAVIGATION.Profile, {shouldRefetchProfileMount: true})
    }
    wasSuspended = isSuspended
  })
}
