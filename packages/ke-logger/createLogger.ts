/*
 * Builds a logger around a stored queue. A call becomes a record, goes to the debug console and,
 * from INFO up, into the queue, which sends batches through `sendLogsFx`. Once a record is saved,
 * the fetchers' fields are added to it. Context, callbacks and fetchers are state of this closure,
 * which the setters change after creation.
 */
import {
  createQueue,
  deepMerge,
  printingCallbacks,
  type QueueCallbacks,
  size70KB,
  WatermelonStore,
} from '@vandro/batch-data-tools'
import {debugConsole} from '@vandro/ke-common/release/debugConsole'
import {createSendLogs} from './createSendLogs'
import {LEVELS, loggerOf} from './levels'
import {retryFetcher} from './retryFetcher'
import {serializeRecord, withSerializedError} from './serializeRecord'
import type {Fetcher, FetcherContext, LogRecord} from './types'

/** The brackets of a batch. */
const DATA_TO_SEND_MIN_SIZE = '[]'.length

interface LoggerOptions {
  fetchers?: Fetcher[]
  /** Bytes. */
  batchSize?: number
  /** Milliseconds between batches. */
  interval?: number
}

/** What start-up hands to a logger. */
export interface LoggerSetup {
  fetchers: Fetcher[]
  context: FetcherContext
  callbacks?: Partial<QueueCallbacks>
}

export type LoggerController = ReturnType<typeof createLogger>

/** A logger whose records wait in the database `dbName` and go to the log server under `indexName`. */
export function createLogger(
  indexName: string,
  dbName: string,
  {fetchers = [], batchSize = size70KB - DATA_TO_SEND_MIN_SIZE, interval = 10_000}: LoggerOptions = {},
) {
  // A copy, because `setCallbacks` assigns into this object and would otherwise change the shared
  // `printingCallbacks` for everybody.
  const callbacks: QueueCallbacks = {...printingCallbacks}
  const ownFetchers = [...fetchers]
  let context: FetcherContext = {}

  const sendLogsFx = createSendLogs(indexName)
  const queue = createQueue<LogRecord>({
    request: sendLogsFx,
    serializer: serializeRecord,
    persistStorage: new WatermelonStore(dbName, callbacks),
    batchSize,
    interval,
    logPrefix: 'logger',
    getCallbacks: () => callbacks,
  })

  // The fetchers run side by side, but their results merge in list order and a later one wins:
  // `{shared: 'own'}` followed by `{shared: 'extra'}` gives 'extra'. The context is read at each
  // attempt, so one set later still reaches a waiting fetcher.
  async function enrich(recordFetchers: Fetcher[]) {
    try {
      const results = await Promise.all(recordFetchers.map(fetcher => retryFetcher(() => fetcher(context))))
      return {data: deepMerge(...results)}
    } catch (error) {
      debugConsole.warn('Fetchers error on logger:', error)
      return undefined
    }
  }

  const logger = loggerOf(level => (data, message, extraFetchers = []) => {
    // The time is taken at the call, so a record that waits long in the queue still tells when it
    // happened.
    const record = {data: withSerializedError(data), message, level, time: Date.now()}
    debugConsole[level >= LEVELS.WARN ? 'warn' : 'log'](message, record.data)
    // TRACE (10) and DEBUG (20) end here: printed, but neither stored nor sent.
    if (level < LEVELS.INFO) return
    if (!queue.isReady.getState()) {
      // An `onError` that throws, like the one in `LoggersTestProvider`, ends the call here,
      // before the record reaches the queue.
      callbacks.onError(new Error(`Logger is not ready. Skipped event: ${serializeRecord(record)}`))
    }
    // Despite that text: the queue keeps the record until it is started.
    queue.registerItem({item: record, onSaved: () => enrich([...ownFetchers, ...extraFetchers])})
  })

  return {
    logger,
    sendLogsForce: queue.sendItemsForce,
    init: queue.init,
    destroy: queue.destroy,
    /** Sends the given records, past the queue. */
    sendLogsFx,
    setLoggerFetcherContext(next: FetcherContext) {
      context = next
    },
    setCallbacks(next: Partial<QueueCallbacks> = {}) {
      Object.assign(callbacks, next)
    },
    // Appends and doesn't replace: fetchers handed over twice run twice for each record.
    setLoggerFetchers(added: Fetcher[]) {
      ownFetchers.push(...added)
    },
  }
}
