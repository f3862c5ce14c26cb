/*
 * Fetches the client of one order and puts the result into that order's entry in the store. The
 * loader raises the loading flag, waits for the request, maps the answer, dispatches it and then
 * lowers the flag, whether or not the load worked. A failure is logged and, if the caller wants
 * it, offered to the user as a retry that runs the same loader again.
 */
import {$$_startPerf, $$_stopPerf, PerfKeysClientCard} from '@vandro/analytics/performance'
import {watchAccount} from '@vandro/ke-common/account/accountState'
import {loadPatiently} from '@vandro/ke-common/loading/queryCache'
import {showRetryAlert} from '@vandro/ke-common/store/showRetryAlert'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {chooseErrorLogLevel, DomainEnum} from '@vandro/ke-logger'
import {apiV2RequestCreator} from '@vandro/network/mobileApi/apiV2RequestCreator'
import {rkeNavigation} from '@vandro/rke-navigation'
import {setClientCardData, setIsLoadingClientCardData} from '../details/orderDetailsActions'
import {mapClientInfoResponseToLocalData} from './ClientCardData'

const getKlientInfo = apiV2RequestCreator('getKlientInfo')

/**
 * The contract wants a number, so '7' is sent as 7; an id that is not numeric would become NaN.
 */
export const fetchClientInfo = (orderId: string) => getKlientInfo({order_id: Number(orderId)})

/** Never fails. No screen asks for the alert: an order is shown without its client too. */
export const loadClientCardData =
  (orderId: string, alertsOnFailure = true): AppThunk<Promise<void>> =>
  async dispatch => {
    // Taken before the first await, so it stands for the account that began the load.
    const account = watchAccount()
    $$_startPerf(PerfKeysClientCard.CompleteLoad)
    dispatch(setIsLoadingClientCardData(orderId, true))
    try {
      $$_startPerf(PerfKeysClientCard.Request)
      const answer = await loadPatiently(() => fetchClientInfo(orderId))
      $$_stopPerf(PerfKeysClientCard.Request)

      $$_startPerf(PerfKeysClientCard.Dispatch)
      // The mapping throws when `contacts` is absent, so such an answer ends in the catch and no
      // card data is written.
      dispatch(setClientCardData(orderId, mapClientInfoResponseToLocalData(answer)))
      $$_stopPerf(PerfKeysClientCard.Dispatch)
    } catch (error) {
      chooseErrorLogLevel(
        {error, orderId, tags: [DomainEnum.KE_ORDER]},
        'Client. Failed to fetch client card data.',
      )
      if (alertsOnFailure) {
        // The default of `alertsOnFailure` is true, so a retry that fails asks again.
        const onPressRetry = () => void dispatch(loadClientCardData(orderId))
        dispatch(showRetryAlert({error, onPressRetry, onPressCancel: rkeNavigation.back}))
      }
    } finally {
      // The reducer makes an entry for an id it does not hold, so even lowering the flag would add
      // this order to the store after a change of account.
      if (account.isCurrent()) dispatch(setIsLoadingClientCardData(orderId, false))
      $$_stopPerf(PerfKeysClientCard.CompleteLoad)
    }
  }
