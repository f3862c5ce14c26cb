/** A row of a queue's table. */
export interface Log {
  id: string
  /** Rows go out in this order. */
  ts: number
  /** The item as JSON text. */
  data: string
  /** False until the item is enriched; only ready rows are sent. */
  isReady: boolean
}

export type LogUpdate = [row: Log, values: Pick<Log, 'data' | 'isReady'>]

/** Each write is done as a whole or not at all, and rejects in the second case. */
export interface ItemStore {
  /** Gives the new rows, none of them ready, in the order of the texts. */
  createLogItems(texts: string[]): Promise<Log[]>
  selectReadyLogItems(limit: number, offset?: number): Promise<Log[]>
  selectLogItemsByKey(ids: string[]): Promise<Log[]>
  updateLogItems(updates: LogUpdate[]): Promise<void>
  deleteLogItems(ids: string[]): Promise<void>
  setReadyLogItems(): Promise<void>
}

export interface QueueCallbacks {
  onError(error: unknown): void
}

export interface QueueEntry<Item> {
  item: Item
  /** Runs once the item is stored; what it gives is merged into the stored item. */
  onSaved?: () => Promise<object | undefined> | object | undefined
}

export interface SavedEntry<Item> extends QueueEntry<Item> {
  /** The id of its row. */
  key: string
}

export interface QueueOptions<Item> {
  /** Gives JSON text, and must not fail: the entries that are saved together with this one would wait too. */
  serializer: (item: Item) => string
  /** Completes when the batch was accepted. After a failure the rows go out again, unless it is a `BatchRefusedError`. */
  request: (items: Item[]) => Promise<unknown>
  persistStorage: ItemStore
  /** Bytes. */
  batchSize?: number
  /** Milliseconds between batches. Without it only forced sends go out. */
  interval?: number
  logPrefix?: string
  getCallbacks?: () => QueueCallbacks
  /** Rows read at a time while a batch is gathered. */
  storeSelectLimit?: number
}
