import {watchAccount} from '@vandro/ke-common/account/accountState'
import {needAuth} from '@vandro/ke-common/store/appActions'
import {showRetryAlert} from '@vandro/ke-common/store/showRetryAlert'
import {setLastRetryError} from '@vandro/ke-common/store/shutters'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {chooseErrorLogLevel, DomainEnum} from '@vandro/ke-logger'
import {rkeNavigation} from '@vandro/rke-navigation/rkeNavigation'
import {disconnectNotifications} from '~/entities/pushes'
import {AuthService, type ProfileMe} from '../../session/AuthService'
import {initAuthAfterSuccessAuth} from '../../session/initAuthAfterSuccessAuth'
import {logOut} from '../../session/logOut'

/** Lets who has just got a session into the app, or logs a deleted profile out again. Never fails. */
export const finishLogin =
  (authType: string, onDeleted: (answer: ProfileMe) => void): AppThunk<Promise<void>> =>
  async dispatch => {
    try {
      const answer = await AuthService.getProfileMe()
      if (!AuthService.isProfileDeleted(answer)) return await dispatch(initAuthAfterSuccessAuth(authType))

      onDeleted(answer)
      // The back arrow logs out too, and somebody else may be signing in by now.
      const account = watchAccount()
      await disconnectNotifications(() => dispatch(needAuth()))
      if (account.isCurrent()) dispatch(logOut())
    } catch (error) {
      chooseErrorLogLevel({error, tags: [DomainEnum.KE_AUTH]}, 'Не удалось загрузить профиль после входа')
      // A second failure in a row would offer the support chat, which can't be opened from here.
      dispatch(setLastRetryError(0))
      dispatch(
        showRetryAlert({
          error,
          onPressRetry: () => void dispatch(finishLogin(authType, onDeleted)),
          onPressCancel: rkeNavigation.back,
        }),
      )
    }
  }
