import {createManageablePromise} from '@vandro/utils'
import type {KeyValueStore, StoredPair} from '~/platform/keyValueStore/contract'
import {likeUsual, parseStored} from '~/platform/keyValueStore/readStored'

/** The key-value store in its callback form. */
export type StorageBackend = {
  [Operation in keyof KeyValueStore]: (...args: Required<Parameters<KeyValueStore[Operation]>>) => unknown
}

const backend = createManageablePromise<StorageBackend>()

/** Holds the call until there is a backend. */
async function ask<T = void>(
  call: (
    store: StorageBackend,
    done: (failure: Error | Error[] | null, result?: T | null) => void,
  ) => unknown,
) {
  const store = await backend.promise
  return new Promise<T | null | undefined>((resolve, reject) => {
    call(store, (failure, result) => (failure ? reject(failure) : resolve(result)))
  })
}

/** The features' flags and time stamps, in the same store and form as `JsonStorage`. Here a failure of the store rejects. */
export const StorageService = {
  /** Only the first call counts. */
  init(store: StorageBackend) {
    backend.res(store)
  },

  get: async (key: string): Promise<unknown> =>
    parseStored(await ask<string>((store, done) => store.getItem(key, done))),

  /** Gives the usual value for a missing one, and for what its reader couldn't use. */
  read: async <Value>(key: string, usual: Value): Promise<Value> =>
    likeUsual(await StorageService.get(key), usual),

  async set(key: string, value: unknown): Promise<void> {
    const text = JSON.stringify(value ?? null)
    await ask((store, done) => store.setItem(key, text, done))
  },

  async remove(key: string): Promise<void> {
    await ask((store, done) => store.removeItem(key, done))
  },

  /** A key without a value is there too, with null. */
  async multiGet(keys: readonly string[]): Promise<Record<string, unknown>> {
    const pairs = await ask<readonly StoredPair[]>((store, done) => store.multiGet(keys, done))
    if (!pairs) throw new Error('StorageService multiGet empty result')
    return Object.fromEntries(pairs.map(([key, text]) => [key, text && parseStored(text)]))
  },
}
