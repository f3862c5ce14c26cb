/*
 * Holds the three requests behind the passport check. The availability and launch requests pass
 * their failures through `nothingIfRefused`, so callers have to be ready for an empty answer.
 */
import {apiV2RequestCreator} from '@vandro/network/mobileApi/apiV2RequestCreator'
import {retry, retryOnNetworkErrorDefaultConfig} from '@vandro/network/retry'
import {nothingIfRefused} from '@vandro/network/session/AuthenticationFetchError'

const isVerificationAvailable = apiV2RequestCreator('isVerificationAvailable')
const getSumSubSdk = apiV2RequestCreator('getSumSubSdk')
const getSumSubAccessToken = apiV2RequestCreator('getSumSubAccessToken')

export const fetchIsVerificationAvailable = () => isVerificationAvailable().catch(nothingIfRefused)

export const fetchSumSubData = () => getSumSubSdk().catch(nothingIfRefused)

/**
 * `retry` returns a wrapped function, hence the second call. There is no `catch` here, so the last
 * failure reaches the caller.
 */
export const fetchSumSubAccessToken = async () =>
  (await retry(getSumSubAccessToken, retryOnNetworkErrorDefaultConfig)()).accessToken
