/**
 * A load's answer may be older than an event that came while it was under way. So every change that an event makes is
 * noted here, and the load makes those changes once more, after it has put its answer in place. A change says what
 * the event said, and may be made twice. Comparing the values would not do: a count that has risen and fallen again
 * looks as if nothing had happened.
 */
export function createNews<Change>() {
  const loads = new Set<Change[]>()

  return {
    add(change: Change) {
      for (const since of loads) since.push(change)
    },

    /** Gives the answer of a load, and the changes since it left, in their order. */
    async during<Answer>(load: () => Promise<Answer>) {
      const since: Change[] = []
      loads.add(since)
      try {
        return {answer: await load(), since}
      } finally {
        loads.delete(since)
      }
    },
  }
}
