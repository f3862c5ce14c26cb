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
    getItem: (key, callback) =>
      tell(
        store.getItem(key),
        text => callback?.(null, text),
        callback && (error => callback(error, null)),
      ),
    setItem: (key, text, callback) => tell(store.setItem(key, text), () => callback?.(null), callback),
    removeItem: (key, callback) => tell(store.removeItem(key), () => callback?.(null), callback),
    multiGet: (keys, callback) =>
      tell(
        store.multiGet(keys),
        pairs => callback?.(null, pairs),
        callback && (error => callback([error], null)),
      ),
  }
}

/** Without `onFailure` nobody but the caller of the promise hears of a failure, so it stays his to catch. */
function tell<T>(promise: Promise<T>, onSuccess: (value: T) => void, onFailure?: (error: Error) => void) {
  if (onFailure) void promise.then(onSuccess, onFailure)
  return promise
}
