import type {KeyValueStore, StoredPair} from './contract'

interface PromisedStore {
  getItem(key: string): Promise<string | null>
  setItem(key: string, text: string): Promise<void>
  removeItem(key: string): Promise<void>
  multiGet(keys: readonly string[]): Promise<readonly StoredPair[]>
}

/** Adds the callback form to a store that only gives promises. */
export function withCallbacks(store: PromisedStore): KeyValueStore {
  return {
    getItem: (key, callback) => tell(store.getItem(key), callback),
    setItem: (key, text, callback) => tell(store.setItem(key, text), callback),
    removeItem: (key, callback) => tell(store.removeItem(key), callback),
    multiGet: (keys, callback) =>
      tell(store.multiGet(keys), callback && ((error, pairs) => callback(error && [error], pairs))),
  }
}

/** Without a callback nobody but the holder of the promise hears of a failure, so it stays theirs to catch. */
function tell<T>(promise: Promise<T>, callback?: (error: Error | null, value: NoInfer<T> | null) => void) {
  if (callback) {
    void promise.then(
      value => callback(null, value),
      error => callback(error, null),
    )
  }
  return promise
}
