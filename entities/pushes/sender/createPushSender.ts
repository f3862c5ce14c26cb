import {createQueue, printingCallbacks, type QueueCallbacks, WatermelonStore} from '@vandro/batch-data-tools'
import type {TrackingItem} from './sendPushLogs'

const SEND_EVERY_MS = 10_000

/** A queue that offers its items until they are taken, also after a restart. Nothing is opened before `init`. */
export function createPushSender(
  storeName: string,
  request: (items: TrackingItem[]) => Promise<unknown>,
  /** The app sets its own later, by `setCallbacks`. */
  firstCallbacks: QueueCallbacks = printingCallbacks,
) {
  const callbacks = {...firstCallbacks}
  const queue = createQueue<TrackingItem>({
    serializer: JSON.stringify,
    request,
    persistStorage: new WatermelonStore(storeName, callbacks),
    interval: SEND_EVERY_MS,
    logPrefix: 'ke-push-sender-queue',
    getCallbacks: () => callbacks,
  })

  return {
    init: queue.init,
    addPush: queue.registerItem,
    setCallbacks(changes: Partial<QueueCallbacks>) {
      Object.assign(callbacks, changes)
    },
    __internal: queue.__internal,
  }
}
