import {showRetryAlert} from '@vandro/ke-common/store/showRetryAlert'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {chooseErrorLogLevel, DomainEnum, LogTags} from '@vandro/ke-logger'
import {ApiV2Error} from '@vandro/network/mobileApi/apiErrors'
import {NOT_ALLOWED_FILE_FORMAT_ID} from '@vandro/network/mobileApi/apiV2Types'
import {isLoggedOutError} from '@vandro/network/networkErrors'

export const OIO_TAGS = [DomainEnum.KE_PROFILE, DomainEnum.KE_PROFILE_OIO]

/** Logs a failed request and offers it again. Only the refusal of a picture's format has texts worth showing. */
export const reportFailure =
  (err: unknown, message: string, onPressRetry: () => void, isLastChance = false): AppThunk =>
  dispatch => {
    chooseErrorLogLevel({err, tags: OIO_TAGS}, `${LogTags.Oio} ${message}`)
    if (isLoggedOutError(err)) return
    const isRefusedPicture = err instanceof ApiV2Error && err.id === NOT_ALLOWED_FILE_FORMAT_ID
    dispatch(
      showRetryAlert({
        error: err,
        ...(isRefusedPicture && {title: err.title, message: err.message}),
        onPressRetry,
        isLastChance,
      }),
    )
  }
