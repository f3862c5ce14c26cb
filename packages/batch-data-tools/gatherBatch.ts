import {getSizeInBytes} from '@vandro/utils'
import type {ItemStore, Log} from './types'

const SEPARATOR_SIZE = 1

interface Gathering {
  store: ItemStore
  batchSize: number
  pageSize: number
  /** Rows that were sent already and wait to be deleted. */
  sentIds: string[]
  warn: (text: string, ...details: unknown[]) => void
}

interface Batch<Item> {
  items: Item[]
  /** The rows of the items, and those that can never be sent and would stand in the way of the rest. */
  ids: string[]
}

/** The oldest ready rows, up to the first that doesn't fit. */
export async function gatherBatch<Item>({store, batchSize, pageSize, sentIds, warn}: Gathering) {
  const batch: Batch<Item> = {items: [], ids: []}
  const seen = new Set(sentIds)
  let counted = 0

  function take({id, data}: Log, size: number) {
    batch.ids.push(id)
    if (size > batchSize) return warn(`Dropped an item of ${size} bytes: it is larger than a batch`)
    try {
      batch.items.push(JSON.parse(data))
      counted += size + SEPARATOR_SIZE
    } catch (error) {
      warn('Error on parse data at sendItemsFx', error)
    }
  }

  for (let offset = 0; ; offset += pageSize) {
    const page = await store.selectReadyLogItems(pageSize, offset)
    for (const row of page) {
      // An older row that becomes ready meanwhile shifts the pages, and a row would come twice.
      if (seen.has(row.id)) continue
      seen.add(row.id)
      const size = getSizeInBytes(row.data)
      if (size <= batchSize && counted + size > batchSize) return batch
      take(row, size)
    }
    if (page.length < pageSize) return batch
  }
}
