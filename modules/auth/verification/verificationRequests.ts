import {apiV2RequestCreator} from '@vandro/network/mobileApi/apiV2RequestCreator'
import {retry, retryOnNetworkErrorDefaultConfig} from '@vandro/network/retry'
import {isRefusedLogin} from '@vandro/network/session/AuthenticationFetchError'

const isVerificationAvailable = apiV2RequestCreator('isVerificationAvailable')
const getSumSubSdk = apiV2RequestCreator('getSumSubSdk')
const getSumSubAccessToken = apiV2RequestCreator('getSumSubAccessToken')

/** The network logs out then, and there is nothing to try again. */
function nothingIfRefused(error: unknown) {
  if (!isRefusedLogin(error)) throw error
  return undefined
}

export const fetchIsVerificationAvailable = () => isVerificationAvailable().catch(nothingIfRefused)

export const fetchSumSubData = () => getSumSubSdk().catch(nothingIfRefused)

export const fetchSumSubAccessToken = async () =>
  (await retry(getSumSubAccessToken, retryOnNetworkErrorDefaultConfig)()).accessToken
