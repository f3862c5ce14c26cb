import {sendEvents} from '@vandro/analytics/events/analyticsServices'
import {watchAccount} from '@vandro/ke-common/account/accountState'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {NAVIGATION} from '@vandro/rke-navigation/NAVIGATION'
import {rkeNavigation} from '@vandro/rke-navigation/rkeNavigation'
import {disconnectNotifications} from '~/entities/pushes'
import {logOut} from './logOut'

/** The specialist's own way out, to the login. The phone is taken off the account's pushes. */
export const leaveAccount = (): AppThunk<Promise<void>> => async dispatch => {
  const account = watchAccount()
  // Both need the session, which the servers may end meanwhile.
  await Promise.all([sendEvents(), disconnectNotifications()])
  if (!account.isCurrent()) return
  dispatch(logOut())
  rkeNavigation.goTo(NAVIGATION.AuthStack)
}
