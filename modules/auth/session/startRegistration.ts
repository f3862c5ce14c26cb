import {watchAccount} from '@vandro/ke-common/account/accountState'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {NAVIGATION} from '@vandro/rke-navigation/NAVIGATION'
import {rkeNavigation} from '@vandro/rke-navigation/rkeNavigation'
import {getDefaultStore} from 'jotai'
import {fetchInterfaceData} from '~/entities/interface-data'
import {profileAtom, profileIdAtom} from '~/entities/ke-profile-entity'
import {startPositionTracking} from './startPositionTracking'

/** Opens the registration form over the tabs. Without a profile there is nothing to fill in, and it does nothing. */
export const startRegistration = (): AppThunk => dispatch => {
  if (!getDefaultStore().get(profileIdAtom)) return
  rkeNavigation.goTo(NAVIGATION.AuthorizedStack)
  rkeNavigation.goTo(NAVIGATION.KeForms, {type: 'registration'})

  onceRegistered(() => {
    // Nothing else closes the form if the profile could not be loaded when it was sent.
    rkeNavigation.goTo(NAVIGATION.OrdersList, {})
    // The start and the login leave these out for someone who is still registering.
    startPositionTracking()
    void dispatch(fetchInterfaceData())
  })
}

/** Only the profile tells that a registration is over: it may also have been finished on another device. */
function onceRegistered(start: () => void) {
  const store = getDefaultStore()
  const account = watchAccount()
  const stopWaiting = store.sub(profileAtom, () => {
    if (!account.isCurrent()) return stopWaiting()
    const profile = store.get(profileAtom)
    if (!profile || profile.regState?.isRegProcess) return
    stopWaiting()
    start()
  })
}
