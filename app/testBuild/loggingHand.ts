import {getAnalytics, registerEvent} from '@vandro/analytics/queue'
import {createQueue, printingCallbacks, promisifyStore, WatermelonStore} from '@vandro/batch-data-tools'
import {logger} from '@vandro/ke-logger'
import {sendLogsForce} from '@vandro/ke-logger/mainLogger'
import type {LoggingHand} from '~/platform/phone/loggingHand'

export const loggingHand: LoggingHand = {
  logger,
  registerEvent,
  sendNow() {
    sendLogsForce()
    getAnalytics().sendEventsForce()
  },
  async openQueue(dbName, request) {
    const persistStorage = new WatermelonStore(dbName, printingCallbacks)
    const queue = createQueue({serializer: JSON.stringify, request, persistStorage})
    const untilWritten = () => promisifyStore({store: queue.canRegisterItem, predicate: Boolean})
    queue.init()
    await untilWritten()
    return {
      async store(items) {
        for (const item of items) queue.registerItem({item})
        await promisifyStore({store: queue.saveInProgress, predicate: isSaving => !isSaving})
      },
      async flush() {
        queue.sendItemsForce()
        await promisifyStore({store: queue.finishSent, predicate: Boolean})
        await untilWritten()
      },
    }
  },
}
