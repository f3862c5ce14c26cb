/** A key and its text, null where nothing is stored under it. */
export type StoredPair = readonly [key: string, text: string | null]

type Done<Result extends unknown[] = []> = (error: Error | null, ...result: Result) => void

/**
 * Small texts that outlive the app's runs. Each operation can also be called with a callback, which gets the
 * failure first; nobody has to catch the promise of such a call.
 */
export interface KeyValueStore {
  getItem(key: string, callback?: Done<[text: string | null]>): Promise<string | null>
  setItem(key: string, text: string, callback?: Done): Promise<void>
  removeItem(key: string, callback?: Done): Promise<void>
  /** A pair for each key, in the order of the keys. The callback gets a list of failures, or null. */
  multiGet(
    keys: readonly string[],
    callback?: (errors: Error[] | null, pairs: readonly StoredPair[] | null) => void,
  ): Promise<readonly StoredPair[]>
}
