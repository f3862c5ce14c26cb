import {DefaultAnalytics} from '@vandro/analytics/usage/DefaultAnalytics'
import {forgetAccount} from '@vandro/ke-common/account/accountState'
import {logOutReact} from '@vandro/ke-common/store/appActions'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {DomainEnum, invalidateLoggerQueries} from '@vandro/ke-logger'
import {setNativeAuthorizationToken} from '@vandro/network/session/nativeAuthorizationToken'
import {deleteToken} from '@vandro/network/session/tokenStorage'
import {noop} from '@vandro/utils'
import {getDefaultStore} from 'jotai'
import {stopGeoTracking} from '~/entities/geo'
import {GeneralSettingsAnalytics, profileIdAtom} from '~/entities/ke-profile-entity'
import {NotificationController} from '~/entities/pushes'
import {handChatsOverTo} from '~/libs/chat-widget'
import {alert} from '~/platform/alert'
import {cookies} from '~/platform/cookies'
import {nativeConfigurator} from '~/platform/nativeConfigurator'
import {setAnalyticsUser} from './setAnalyticsUser'

/** The one road out of an account. It doesn't navigate, and the caller tells the server before, as far as it can. */
export const logOut = (): AppThunk => dispatch => {
  const profileId = getDefaultStore().get(profileIdAtom)

  setNativeAuthorizationToken(null)
  stopGeoTracking()
  nativeConfigurator.setBackgroundLocationEnabled(false)
  invalidateLoggerQueries()
  deleteToken().catch(noop)
  NotificationController.giveUpToken()
  cookies.clear().catch(noop)
  alert.forget()
  // Takes nothing away: it notes whose chats lie on this phone, for the next sign-in to compare. A sign-in by an older
  // version hasn't noted it.
  if (profileId) handChatsOverTo(String(profileId)).catch(noop)
  forgetAccount()
  dispatch(logOutReact())

  DefaultAnalytics.logoutSubmitted()
  GeneralSettingsAnalytics.Logout({prep_id: profileId})
  void setAnalyticsUser(null, 'after logout', [DomainEnum.KE_AUTH])
}
