/** Work that waits in memory. An entry is cleared only when its step has succeeded. */
export function createItems<Entry>() {
  let entries: Entry[] = []
  return {
    isEmpty: () => entries.length === 0,
    all: () => [...entries],
    add(added: Entry | Entry[]) {
      for (const entry of Array.isArray(added) ? added : [added]) entries.push(entry)
    },
    clear(done: Entry[]) {
      const cleared = new Set(done)
      entries = entries.filter(entry => !cleared.has(entry))
    },
    keepNewest(count: number) {
      entries = entries.slice(-count)
    },
  }
}
