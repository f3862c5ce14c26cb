export interface RevealOptions<T> {
  items: T[]
  /** Gives the key by which an item is known. */
  compareFunc: (item: T, position: number) => unknown
  /** How many items one step reveals: one of these numbers at random, else 1. */
  steps?: readonly number[]
  enabled?: boolean
  /** New items go to the end of the queue, wherever they stand in `items`. */
  saveOrder?: boolean
}

/** One step: the next queue, and whether it is the last. Adds the keys of what it shows to `revealed`. */
export function revealNext<T>(queue: T[], revealed: Set<unknown>, options: RevealOptions<T>) {
  const {items, compareFunc, steps = [], enabled = true, saveOrder = false} = options
  const keys = items.map(compareFunc)

  if (queue.length >= items.length || !enabled) {
    if (saveOrder) return {queue, isLast: true}
    for (const key of keys) revealed.add(key)
    return {queue: items, isLast: true}
  }

  const stepSize = steps[Math.floor(Math.random() * steps.length)] || 1
  const taken = new Set(keys.filter(key => !revealed.has(key)).slice(0, stepSize))
  for (const key of taken) revealed.add(key)
  const isLast = keys.every(key => revealed.has(key))
  if (!saveOrder) return {queue: items.filter((_, i) => revealed.has(keys[i])), isLast}

  const present = new Set(keys)
  const kept = queue.filter((item, i) => present.has(compareFunc(item, i)))
  return {queue: [...kept, ...items.filter((_, i) => taken.has(keys[i]))], isLast}
}
