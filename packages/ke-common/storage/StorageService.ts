import {createManageablePromise} from '@vandro/utils'
import type {KeyValueStore, StoredPair} from '~/platform/keyValueStore/contract'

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

/**
 * The features' flags and time stamps, in the same store and form as `JsonStorage`. Here every failure rejects,
 * also a stored text that is not JSON.
 */
export const StorageService = {
  /** Only the first call counts. */
  init(store: StorageBackend) {
    backend.res(store)
  },

  async get<T = unknown>(key: string): Promise<T | undefined> {
    const text = await ask<string>((store, done) => store.getItem(key, done))
    return text ? JSON.parse(text) : undefined
  },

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
    return Object.fromEntries(pairs.map(([key, text]) => [key, text && JSON.parse(text)]))
  },
}
