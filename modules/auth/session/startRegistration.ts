import {watchAccount} from '@vandro/ke-common/account/accountState'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {NAVIGATION} from '@vandro/rke-navigation/NAVIGATION'
import {rkeNavigation} from '@vandro/rke-navigation/rkeNavigation'
import {sleep} from '@vandro/utils'
import {getDefaultStore} from 'jotai'
import {fetchInterfaceData} from '~/entities/interface-data'
import {outdateBoard} from '~/entities/ke-orders-entity'
import {profileAtom, profileIdAtom} from '~/entities/ke-profile-entity'
import {startPositionTracking} from './startPositionTracking'

const ANSWER_FOLLOWED_MS = 1000

/** Opens the registration form over the tabs. Without a profile there is nothing to fill in, and it does nothing. */
export const startRegistration = (): AppThunk => dispatch => {
  if (!getDefaultStore().get(profileIdAtom)) return
  rkeNavigation.goTo(NAVIGATION.AuthorizedStack)
  rkeNavigation.goTo(NAVIGATION.KeForms, {type: 'registration'})

  onceRegistered(() => {
    // The one beneath the form was loaded for somebody who has no profession yet.
    outdateBoard()
    void leaveForm()
    // The start and the login leave these out for someone who is still registering.
    startPositionTracking()
    void dispatch(fetchInterfaceData())
  })
}

/** The form's last answer leads to the board, but for a profile that could not be loaded then. */
async function leaveForm() {
  const account = watchAccount()
  await sleep(ANSWER_FOLLOWED_MS)
  const route = await rkeNavigation.getCurrentRoute()
  if (account.isCurrent() && route?.name === NAVIGATION.KeForms) rkeNavigation.goTo(NAVIGATION.OrdersList, {})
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
