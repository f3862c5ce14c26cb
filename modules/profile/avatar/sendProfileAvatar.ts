/*
 * Uploads a chosen file as the profile's photo, then reloads the profile and the notices. Without
 * an access token it only asks for a login. The upload is registered as a save under 'avatar', and
 * once that save is no longer current, the alert, the reloads and the reset of the uploading flag
 * are all skipped.
 */
import {DefaultAnalytics} from '@vandro/analytics/usage/DefaultAnalytics'
import {queryCache} from '@vandro/ke-common/loading/queryCache'
import {savesOf} from '@vandro/ke-common/saving/savesOf'
import {needAuth} from '@vandro/ke-common/store/appActions'
import {showRetryAlert} from '@vandro/ke-common/store/showRetryAlert'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {chooseErrorLogLevel, DomainEnum} from '@vandro/ke-logger'
import {AuthTokenService} from '@vandro/network/session/AuthTokenService'
import {getDefaultStore} from 'jotai'
import {
  avatarIsUploadingAtom,
  loadProfile,
  sendAvatar,
  useKeProfileHeadInfoNoticesQuery,
} from '~/entities/ke-profile-entity'
import type {FilePart} from '~/platform/http/contract'

/**
 * Writes to jotai's default store directly, because a thunk runs outside React and can't use
 * hooks.
 */
const setUploading = (isUploading: boolean) => getDefaultStore().set(avatarIsUploadingAtom, isUploading)

/** Makes the file the profile's photo. Never fails. */
export const sendProfileAvatar =
  (file: FilePart): AppThunk<Promise<void>> =>
  async dispatch => {
    if (!(await AuthTokenService.getAccessToken())) return void dispatch(needAuth())
    const save = savesOf('avatar').add(() => sendAvatar(file))
    setUploading(true)
    try {
      await save
      DefaultAnalytics.profileAvatarLoaded()
    } catch (error) {
      chooseErrorLogLevel(
        {error, tags: [DomainEnum.KE_PROFILE, DomainEnum.KE_PROFILE_HEADINFO]},
        'Не удалось загрузить аватарку',
      )
      if (save.isCurrent())
        dispatch(
          showRetryAlert({
            error,
            title: 'Не удалось загрузить фото',
            message: 'Попробовать ещё раз?',
            isLastChance: true,
            // Asked again at the press, as the alert may have stood open for a while. A retry runs
            // the whole thunk anew with the same file, including the token check.
            onPressRetry: () => save.isCurrent() && void dispatch(sendProfileAvatar(file)),
          }),
        )
    }
    if (!save.isCurrent()) return
    // After a failure too: it may be only the answer that was lost.
    void dispatch(loadProfile())
    // A notice may have been about the former photo.
    void queryCache.invalidateQueries({queryKey: useKeProfileHeadInfoNoticesQuery.getKey(undefined)})
    setUploading(false)
  }
