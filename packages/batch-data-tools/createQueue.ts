import {debugConsole} from '@vandro/ke-common/release/debugConsole'
import {createPatience} from '~/platform/patience'
import {createWrites} from './createWrites'
import {printingCallbacks, size70KB} from './defaults'
import {gatherBatch} from './gatherBatch'
import {BatchRefusedError} from './logSender'
import {createObservable} from './observable'
import type {QueueEntry, QueueOptions} from './types'

/**
 * Carries items to a server in batches, at least once each: an item is stored first, and its row is deleted only when
 * its batch was accepted. Nothing touches the database before `init`.
 */
export function createQueue<Item>({
  serializer,
  request,
  persistStorage: store,
  batchSize = size70KB,
  interval,
  logPrefix,
  getCallbacks = () => printingCallbacks,
  storeSelectLimit: pageSize = 10,
}: QueueOptions<Item>) {
  const [isReady, setReady] = createObservable(false)
  const [finishSent, setFinishSent] = createObservable(false)
  const [$batchSize] = createObservable(batchSize)
  const patience = createPatience()
  let isSending = false
  let timer: ReturnType<typeof setInterval> | undefined

  const onError = (error: unknown) => getCallbacks().onError(error)
  const warn = (text: string, ...details: unknown[]) =>
    debugConsole.warn(logPrefix ? `[${logPrefix}] ${text}` : text, ...details)

  const writes = createWrites({store, serializer, isReady: isReady.getState, onError, warn})

  async function sendBatch() {
    const {items, ids} = await gatherBatch<Item>({
      store,
      batchSize,
      pageSize,
      sentIds: writes.idsToDelete(),
      warn,
    })
    try {
      if (items.length > 0) {
        await request(items)
        patience.succeed()
      }
    } catch (error) {
      if (!(error instanceof BatchRefusedError)) {
        patience.fail()
        throw error
      }
      onError(error)
    }
    void writes.removeItems(ids)
  }

  function sendItemsForce() {
    writes.resume()
    setFinishSent(false)
    if (isSending) return
    isSending = true
    void sendBatch()
      .catch(onError)
      .finally(() => {
        isSending = false
        setFinishSent(true)
      })
  }

  /** A server that refuses is left alone for a time. What is written meanwhile stays in the store. */
  function sendPatiently() {
    if (patience.isOver()) sendItemsForce()
    else writes.resume()
  }

  function startTimer() {
    if (interval !== undefined) timer ??= setInterval(sendPatiently, interval)
  }

  function stopTimer() {
    clearInterval(timer)
    timer = undefined
  }

  return {
    registerItem(entries: QueueEntry<Item> | QueueEntry<Item>[]) {
      if (isReady.getState()) setFinishSent(false)
      else warn('Queue is not inited.')
      writes.saveItems(entries)
    },
    init() {
      // Rows of an earlier run whose enrichment never ended go out as they were stored.
      if (!isReady.getState()) void writes.makeAllItemsReady()
      setReady(true)
      startTimer()
      writes.resume()
    },
    destroy() {
      setReady(false)
      stopTimer()
    },
    sendItemsForce,
    startTimer,
    stopTimer,
    isReady,
    /** No write is on its way. */
    canRegisterItem: writes.isIdle,
    /** From a registration until the next rows are made ready, or a write fails. */
    saveInProgress: writes.saveInProgress,
    /** False from a registration or the start of a send until a send has ended, well or not. */
    finishSent,
    $batchSize,
    // "Fx": work that a caller can wait for.
    makeAllItemsReadyFx: writes.makeAllItemsReady,
    removeItemsFx: writes.removeItems,
    __internal: {saveItemsFx: writes.saveItemsFx},
  }
}
