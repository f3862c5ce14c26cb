import {identityVerification} from '~/platform/identityVerification'
import type {SumSubData} from './mobileMethods'
import {logSumSubError, SumSubError, SumSubErrorType} from './SumSubError'
import {fetchSumSubAccessToken} from './verificationRequests'

/** Doesn't wait for the SDK: its verdict reaches the app only with the profile. */
export function launchSumSub({accessToken, locale, isTestEnv, apiUrl}: SumSubData) {
  // A driver may also throw at once, while it sets the SDK up: then the specialist is offered another try.
  try {
    identityVerification
      .launch({accessToken, onTokenExpired, locale, isTestEnv, apiUrl: apiUrl || undefined})
      .catch(error => logSumSubError(new SumSubError(SumSubErrorType.SDK_ERROR, error)))
  } catch (error) {
    throw new SumSubError(SumSubErrorType.SDK_ERROR, error)
  }
}

async function onTokenExpired() {
  try {
    return await fetchSumSubAccessToken()
  } catch (error) {
    logSumSubError(new SumSubError(SumSubErrorType.FAILED_TO_UPDATE_TOKEN, error))
    return undefined
  }
}
