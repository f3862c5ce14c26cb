import {logSender, size70KB} from '@vandro/batch-data-tools'
import {errorMessageOf} from '@vandro/ke-logger/serializeError'
import {getApiConfig} from '@vandro/network/config/apiConfig'
import {logTrouble} from './queueLogger'
import type {AnalyticsV2Event, AnalyticsV2Issuer} from './types'

/** Room for the envelope of a batch, with an issuer of eight texts of eleven letters, a version and a screen size. */
const DATA_TO_SEND_MIN_SIZE = 335

/** Bytes of events in one batch. */
export const BATCH_SIZE = size70KB - DATA_TO_SEND_MIN_SIZE

export async function sendEvents(records: AnalyticsV2Event[], issuer?: AnalyticsV2Issuer) {
  const {analyticsV2Endpoint} = await getApiConfig()
  try {
    await logSender(analyticsV2Endpoint, records, events =>
      JSON.stringify({send_ts: Date.now(), issuer, events}),
    )
  } catch (error) {
    logTrouble('warn', 'sendEvents', `Send events error ${errorMessageOf(error)}`, error)
    throw error
  }
}
