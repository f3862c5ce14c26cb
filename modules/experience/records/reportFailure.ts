import {showRetryAlert} from '@vandro/ke-common/store/showRetryAlert'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {chooseErrorLogLevel, DomainEnum, LogTags} from '@vandro/ke-logger'
import {ApiV2Error} from '@vandro/network/mobileApi/apiErrors'
import {NOT_ALLOWED_FILE_FORMAT_ID} from '@vandro/network/mobileApi/apiV2Types'

export const OIO_TAGS = [DomainEnum.KE_PROFILE, DomainEnum.KE_PROFILE_OIO]

/** Only the refusal of a picture's format has a title worth showing. */
export const titleOfPictureRefusal = (error: unknown) =>
  error instanceof ApiV2Error && error.id === NOT_ALLOWED_FILE_FORMAT_ID ? error.title : undefined

/** Logs a failed request and offers it again. */
export const reportFailure =
  (error: unknown, message: string, onPressRetry: () => void): AppThunk =>
  dispatch => {
    chooseErrorLogLevel({err: error, tags: OIO_TAGS}, `${LogTags.Oio} ${message}`)
    dispatch(showRetryAlert({error, onPressRetry}))
  }
