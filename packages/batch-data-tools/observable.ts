import {createListeners} from '~/platform/phone/listeners'

interface Observable<Value> {
  getState(): Value
  /** Tells of each later change. Returns what ends the watch. */
  watch(listener: (value: Value) => void): () => void
}

/** The value for its readers, and the function that changes it. */
export function createObservable<Value>(initial: Value): [Observable<Value>, (value: Value) => void] {
  const listeners = createListeners<Value>()
  let current = initial

  function set(value: Value) {
    if (value === current) return
    current = value
    listeners.tellAll(value)
  }

  return [{getState: () => current, watch: listeners.add}, set]
}

/** The first value, the present one included, that the predicate accepts. */
export function promisifyStore<Value>({
  store,
  predicate,
}: {
  store: Observable<Value>
  predicate: (value: Value) => boolean
}): Promise<Value> {
  if (predicate(store.getState())) return Promise.resolve(store.getState())
  return new Promise(resolve => {
    const unwatch = store.watch(value => {
      if (!predicate(value)) return
      unwatch()
      resolve(value)
    })
  })
}
