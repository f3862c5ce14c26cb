/*
 * Keeps pending saves, enrichments and deletes in three in-memory lists and lets one writer drain
 * them into the store. `saveItems` fills the first list. A finished save starts the `onSaved`
 * callbacks, their results fill the second, and the update that follows marks the rows ready to be
 * sent. Apart from the trim of unsaved entries, work leaves its list only after its write
 * succeeded, so what failed is still there when `resume` is called.
 */
import {createListeners} from '~/platform/phone/listeners'
import {applyExtraData} from './applyExtraData'
import {createItems} from './createItems'
import {createWriter} from './createWriter'
import {mapInSlices} from './mapInSlices'
import {createObservable, promisifyStore} from './observable'
import type {ItemStore, LogUpdate, QueueEntry, SavedEntry} from './types'

/** While the database takes nothing, memory must not grow for ever. */
const MOST_UNSAVED = 1000

interface WritesOptions<Item> {
  store: ItemStore
  serializer: (item: Item) => string
  isReady: () => boolean
  onError: (error: unknown) => void
  warn: (text: string, ...details: unknown[]) => void
}

/** An item's way through the table: saved, enriched and made ready, and deleted once it is sent. */
export function createWrites<Item>({store, serializer, isReady, onError, warn}: WritesOptions<Item>) {
  const savingItems = createItems<QueueEntry<Item>>()
  const enrichingItems = createItems<{key: string; extraData?: object}>()
  const pendingDeleteItems = createItems<string>()
  const saves = createListeners<SavedEntry<Item>[]>()
  const failedSaves = createListeners<unknown>()
  const [saveInProgress, setSaveInProgress] = createObservable(false)
  let mustMakeAllReady = false
  let didLastSaveFail = false

  // A round takes the steps in this order. When both are due, old rows are made ready before new
  // ones are saved, so the new ones still wait for their enrichment.
  const writer = createWriter(
    [
      {isDue: () => mustMakeAllReady, run: makeAllReady},
      {isDue: () => isReady() && !savingItems.isEmpty(), run: save},
      {isDue: () => !enrichingItems.isEmpty(), run: update},
      {isDue: () => !pendingDeleteItems.isEmpty(), run: remove},
    ],
    // Nobody should wait for a database that may never take the item.
    () => setSaveInProgress(false),
  )

  async function makeAllReady() {
    await store.setReadyLogItems()
    // Reset only after the write: if the store rejects, the step is due again after `resume`.
    mustMakeAllReady = false
  }

  async function save() {
    const entries = savingItems.all()
    let saved: SavedEntry<Item>[]
    try {
      const rows = await store.createLogItems(entries.map(({item}) => serializer(item)))
      // The store gives the rows in the order of the texts, so the index pairs an entry with its
      // row.
      saved = entries.map((entry, index) => ({...entry, key: rows[index]?.id ?? ''}))
    } catch (error) {
      // A single failure drops nothing; the trim starts with the second in a row.
      if (didLastSaveFail) savingItems.keepNewest(MOST_UNSAVED)
      didLastSaveFail = true
      failedSaves.tellAll(error)
      onError(error)
      // The writer rests only if it sees the failure. Swallowed here, the same save would be due
      // again at once.
      throw error
    }
    didLastSaveFail = false
    savingItems.clear(entries)
    // Not awaited, or a slow `onSaved` would hold up the other writes.
    void enrich(saved)
    saves.tellAll(saved)
  }

  async function enrich(saved: SavedEntry<Item>[]) {
    const enrichments = await mapInSlices(saved, async ({key, onSaved}) => {
      try {
        return {key, extraData: await onSaved?.()}
      } catch (reason) {
        warn('Unhandled exception batch-queue onSaved:', reason, 'key:', key)
        // Without extra data the row is still made ready, with its text unchanged.
        return {key}
      }
    })
    enrichingItems.add(await Promise.all(enrichments))
    writer.attempt()
  }

  async function update() {
    const pairs = enrichingItems.all()
    const extraDataByKey = new Map(pairs.map(({key, extraData}) => [key, extraData]))
    const rows = await store.selectLogItemsByKey([...extraDataByKey.keys()])
    await store.updateLogItems(
      await mapInSlices(rows, (row): LogUpdate => {
        const extraData = extraDataByKey.get(row.id)
        return [row, {data: extraData ? applyExtraData(row, extraData) : row.data, isReady: true}]
      }),
    )
    // Pairs whose row was not found are cleared too, as there is nothing left to update.
    enrichingItems.clear(pairs)
    setSaveInProgress(false)
  }

  async function remove() {
    const ids = pendingDeleteItems.all()
    await store.deleteLogItems(ids)
    pendingDeleteItems.clear(ids)
  }

  // `attempt` leaves the idle state synchronously, so the wait can't end before the work began. It
  // also ends when a write failed or the writer rests: completion doesn't prove that the rows were
  // written.
  async function untilWritten() {
    writer.attempt()
    await promisifyStore({store: writer.isIdle, predicate: Boolean})
  }

  return {
    isIdle: writer.isIdle,
    resume: writer.resume,
    saveInProgress,
    saveItemsFx: {onDone: saves.add, onFail: failedSaves.add},
    idsToDelete: pendingDeleteItems.all,
    saveItems(entries: QueueEntry<Item> | QueueEntry<Item>[]) {
      savingItems.add(entries)
      if (isReady() && !savingItems.isEmpty()) setSaveInProgress(true)
      writer.attempt()
    },
    makeAllItemsReady() {
      mustMakeAllReady = true
      return untilWritten()
    },
    removeItems(ids: string[]) {
      pendingDeleteItems.add(ids)
      return untilWritten()
    },
  }
}
