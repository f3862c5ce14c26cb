/** Those who listen to one event of the phone. A listener may leave, or another come, while they are told. */
export function createListeners<Value>() {
  const entries = new Set<{tell: (value: Value) => void}>()
  return {
    add(tell: (value: Value) => void) {
      const entry = {tell}
      entries.add(entry)
      return () => {
        entries.delete(entry)
      }
    },
    tellAll(value: Value) {
      for (const entry of [...entries]) entry.tell(value)
    },
  }
}
