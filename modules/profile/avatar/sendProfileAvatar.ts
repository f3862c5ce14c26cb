import {DefaultAnalytics} from '@vandro/analytics/usage/DefaultAnalytics'
import {watchAccount} from '@vandro/ke-common/account/accountState'
import {savesOf} from '@vandro/ke-common/saving/savesOf'
import {needAuth} from '@vandro/ke-common/store/appActions'
import {showRetryAlert} from '@vandro/ke-common/store/showRetryAlert'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {chooseErrorLogLevel, DomainEnum} from '@vandro/ke-logger'
import {AuthTokenService} from '@vandro/network/session/AuthTokenService'
import {getDefaultStore} from 'jotai'
import {avatarIsUploadingAtom, loadProfile, sendAvatar} from '~/entities/ke-profile-entity'
import type {FilePart} from '~/platform/http/contract'

const setUploading = (isUploading: boolean) => getDefaultStore().set(avatarIsUploadingAtom, isUploading)

/** Makes the file the profile's photo. Never fails. */
export const sendProfileAvatar =
  (file: FilePart): AppThunk<Promise<void>> =>
  async dispatch => {
    if (!(await AuthTokenService.getAccessToken())) return void dispatch(needAuth())
    const isSameAccount = watchAccount()
    const saves = savesOf('avatar')
    const saving = saves.add(() => sendAvatar(file))
    const isNewest = saves.watchNewest()
    setUploading(true)
    try {
      await saving
      DefaultAnalytics.profileAvatarLoaded()
    } catch (error) {
      chooseErrorLogLevel(
        {error, tags: [DomainEnum.KE_PROFILE, DomainEnum.KE_PROFILE_HEADINFO]},
        'Не удалось загрузить аватарку',
      )
      if (isNewest())
        dispatch(
          showRetryAlert({
            error,
            title: 'Не удалось загрузить фото',
            message: 'Попробовать ещё раз?',
            isLastChance: true,
            onPressRetry: () => isNewest() && void dispatch(sendProfileAvatar(file)),
          }),
        )
    }
    if (!isSameAccount() || !isNewest()) return
    // After a failure too: it may be only the answer that was lost.
    void dispatch(loadProfile())
    setUploading(false)
  }
