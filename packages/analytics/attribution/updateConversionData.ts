/*
 * Sends one report of conversion data and repeats it while the network is missing. False means the
 * gateway answered but did not take it, and the caller tries again later; an error ends the
 * caller's attempts.
 */
import {fetchGQL} from '@vandro/network/gql/fetchGQL'
import {NETWORK_REQUEST_ERROR_TEXT} from '@vandro/network/networkErrors'
import {retry} from '@vandro/network/retry'
import type {ConversionDataType} from '@vandro/network/schema.generated'
import {updateConversionDataDocument} from './updateConversionData.generated'

/**
 * 300 retries at 3 s each cover about 15 minutes; errors with another message are not retried.
 */
const WHILE_OFFLINE = {retryLimit: 300, retryDelay: 3000, errorMessagesToRetry: [NETWORK_REQUEST_ERROR_TEXT]}

/** Whether the gateway took the report. `missingSince` is in milliseconds. */
export function updateConversionData(
  deviceId: string,
  missingSince: number,
  conversionData: ConversionDataType,
) {
  async function updateConversionDataOnce() {
    // Whole seconds, rounded down: 1_001_500 ms becomes 1001.
    const variables = {uid: deviceId, ts: Math.trunc(missingSince / 1000), conversionData}
    const answer = await fetchGQL({query: updateConversionDataDocument, variables})
    if (!answer?.updateConversionData) throw new Error('The gateway gave no answer to the conversion data')
    return Boolean(answer.updateConversionData.updated)
  }
  return retry(updateConversionDataOnce, WHILE_OFFLINE)()
}
