import type {AppThunk} from '@vandro/ke-common/store/types'
import {NAVIGATION} from '@vandro/rke-navigation/NAVIGATION'
import {rkeNavigation} from '@vandro/rke-navigation/rkeNavigation'
import {getDefaultStore} from 'jotai'
import {profileIdAtom} from '~/entities/ke-profile-entity'

/** Opens the registration form over the tabs, once there is a profile to fill in. */
export const startRegistration = (): AppThunk => () => {
  if (!getDefaultStore().get(profileIdAtom)) return
  rkeNavigation.goTo(NAVIGATION.AuthorizedStack)
  rkeNavigation.goTo(NAVIGATION.KeForms, {type: 'registration'})
}
