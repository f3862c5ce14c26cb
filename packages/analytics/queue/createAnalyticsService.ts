/*
 * Builds a service that stores each event as soon as it is registered, enriches it once saved, and
 * sends the stored events in batches every ten seconds. `registerEvent` stamps the event and
 * passes it through `addEvent` to the queue, which calls `enrich` after saving and `sendEventsFx`
 * for each batch. The queue's logger is shared by the module, so `init` sets it before the queue
 * starts.
 */
import {
  createQueue,
  deepMerge,
  printingCallbacks,
  promisifyStore,
  type QueueCallbacks,
  WatermelonStore,
} from '@vandro/batch-data-tools'
import type {Fetcher, FetcherContext, Logger} from '@vandro/ke-logger'
import {v7 as timeOrderedId} from 'uuid'
import {ANALYTICS_DB_NAME} from './constants'
import {logTrouble, setQueueLogger} from './queueLogger'
import {retry} from './retry'
import {BATCH_SIZE, sendEvents} from './sendEvents'
import type {AnalyticsV2Event, IssuerFetcher} from './types'

const SEND_EVERY_MS = 10_000

interface ServiceOptions {
  /** What they give joins the payload of every event, and wins over it. */
  baseFetchers?: Fetcher[]
  /**
   * Asked for every event and again for every batch, each time with the attempts of `retry`.
   */
  issuerFetcher: IssuerFetcher
  callbacks?: Partial<QueueCallbacks>
  fetcherContext?: FetcherContext
}

export type AnalyticsV2Service = ReturnType<typeof createAnalyticsService>

/** Events that outlive a lost connection and a restart. Nothing is stored or sent before `init`. */
export function createAnalyticsService(
  storeName: string | undefined,
  {baseFetchers = [], issuerFetcher, callbacks: ownCallbacks, fetcherContext = {}}: ServiceOptions,
) {
  // Own callbacks replace the printing ones name by name, and those not given still print.
  const callbacks = {...printingCallbacks, ...ownCallbacks}

  async function sendEventsFx(records: AnalyticsV2Event[]) {
    // `retry` gives an empty object when all attempts fail, so `issuer` may be undefined here and
    // the batch still goes out.
    const {issuer} = await retry(() => issuerFetcher(fetcherContext))
    await sendEvents(records, issuer)
  }

  const analyticsQueue = createQueue<AnalyticsV2Event>({
    request: sendEventsFx,
    serializer: serializeEvent,
    persistStorage: new WatermelonStore(`${storeName ?? ANALYTICS_DB_NAME}_v2`, callbacks),
    batchSize: BATCH_SIZE,
    interval: SEND_EVERY_MS,
    logPrefix: 'analytic',
    getCallbacks: () => callbacks,
  })

  async function enrich(fetchers: Fetcher[]) {
    try {
      // Each fetcher has its own retries and they run side by side, so one that keeps failing adds
      // nothing but doesn't cost the event what the others give.
      const results = [...fetchers, issuerFetcher].map(fetcher => retry(() => fetcher(fetcherContext)))
      // The issuer is taken out so that it stands beside the payload, not within it.
      const {issuer, ...payload} = deepMerge(...(await Promise.all(results)))
      return {payload, issuer}
    } catch (error) {
      logTrouble('warn', 'eventEnrichingFail', 'Fetchers error on analytics', error)
      return undefined
    }
  }

  function addEvent({event, fetchers}: {event: AnalyticsV2Event; fetchers: Fetcher[]}) {
    analyticsQueue.registerItem({item: event, onSaved: () => enrich(fetchers)})
  }

  return {
    registerEvent(event_name: string, payload?: object, extraFetchers: Fetcher[] = []) {
      // Time and id are fixed at registration, so a long wait in the store doesn't change them.
      const event = {event_name, payload, event_ts: Date.now(), event_id: timeOrderedId()}
      addEvent({event, fetchers: [...baseFetchers, ...extraFetchers]})
    },
    addEvent,
    init(logger: Logger) {
      setQueueLogger(logger)
      analyticsQueue.init()
    },
    destroy: analyticsQueue.destroy,
    sendEventsForce: analyticsQueue.sendItemsForce,
    /** Waits for what is being saved, sends a batch, and completes when that has ended, well or not. */
    async sendEventsForceAsync() {
      // An event still being saved could miss the batch if the send came first.
      await promisifyStore({store: analyticsQueue.saveInProgress, predicate: isSaving => !isSaving})
      analyticsQueue.sendItemsForce()
      await promisifyStore({store: analyticsQueue.finishSent, predicate: Boolean})
    },
    sendEventsFx,
    analyticsQueue,
    $batchSize: analyticsQueue.$batchSize,
  }
}

/**
 * A payload that JSON can't hold, such as one with a cycle or a BigInt, leaves just the event's
 * name, so the event is still counted.
 */
function serializeEvent(event: AnalyticsV2Event) {
  const {event_name} = event
  try {
    return JSON.stringify(event)
  } catch (error) {
    logTrouble('warn', 'eventSerializationFail', `Analytic serialize event [${event_name}] error:`, error)
    return JSON.stringify({event_name})
  }
}
