/*
 * Makes the function that posts a batch of records under one index name. It asks for the address
 * at each send, so a changed configuration applies from the next batch on.
 */
import {logSender, printingCallbacks} from '@vandro/batch-data-tools'
import {debugConsole} from '@vandro/ke-common/release/debugConsole'
import {getApiConfig} from '@vandro/network/config/apiConfig'
import {errorMessageOf} from './serializeError'
import type {LogRecord} from './types'

export const createSendLogs = (indexName: string) => async (records: LogRecord[]) => {
  const {logEndpoint} = await getApiConfig()
  const url = `${logEndpoint}/?indexName=${indexName}&time=${Date.now()}`
  try {
    await logSender(url, records, JSON.stringify, printingCallbacks)
  } catch (error) {
    debugConsole.warn(`[sendLogs] ${errorMessageOf(error)}`)
    // Thrown again so that the queue, whose `request` this is, learns that the batch failed.
    throw error
  }
}
