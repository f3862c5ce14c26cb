/*
 * Loads the help items into the store. Without an access token it asks for sign-in and stops;
 * otherwise it raises the loading flag, requests the items with retries and stores what came. A
 * failure ends in an alert whose button dispatches the whole thunk again, token check included.
 */
import {watchAccount} from '@vandro/ke-common/account/accountState'
import {needAuth} from '@vandro/ke-common/store/appActions'
import {showRetryAlert} from '@vandro/ke-common/store/showRetryAlert'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {chooseErrorLogLevel} from '@vandro/ke-logger'
import {apiV2RequestCreator} from '@vandro/network/mobileApi/apiV2RequestCreator'
import {retry, retryOnNetworkErrorDefaultConfig} from '@vandro/network/retry'
import {AuthTokenService} from '@vandro/network/session/AuthTokenService'
import {gotHelp, helpIsLoading} from '~/entities/support'

const getHelpForProfile = () =>
  retry(apiV2RequestCreator('getHelp'), retryOnNetworkErrorDefaultConfig)({supportIntercom: true})

export const getHelp = (): AppThunk<Promise<void>> => async dispatch => {
  if (!(await AuthTokenService.getAccessToken())) return void dispatch(needAuth())
  const account = watchAccount()
  dispatch(helpIsLoading(true))
  try {
    const items = await getHelpForProfile()
    // An empty array is stored too; a missing answer leaves the stored items as they were.
    if (items) dispatch(gotHelp(items))
  } catch (error) {
    chooseErrorLogLevel({error}, 'Не удалось загрузить справку')
    const message = 'Не удалось загрузить справку, пожалуйста, попробуйте ещё раз через некоторое время'
    dispatch(showRetryAlert({error, message, onPressRetry: () => void dispatch(getHelp())}))
  }
  // Reached after success and failure alike, as the catch does not rethrow. After a change of
  // account the flag is left alone.
  if (account.isCurrent()) dispatch(helpIsLoading(false))
}
