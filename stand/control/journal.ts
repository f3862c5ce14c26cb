export type Kind = 'mobile' | 'graphql' | 'socket' | 'http'

export interface JournalEntry {
  /** Milliseconds since 1970, when the request came in. */
  time: number
  kind: Kind
  /** The method of the mobile API, the GraphQL operation, the socket message, or the path. */
  name: string
  headers: Record<string, unknown>
  /** The method's data, the operation's variables, or the body. */
  data: unknown
  /** What follows "?" in the address of a plain request. */
  query?: Record<string, string>
  /** Of the answer; absent until it goes out, 0 when it was dropped. */
  status?: number
}

export function createJournal() {
  const entries: JournalEntry[] = []
  return {
    entries,
    add(entry: Omit<JournalEntry, 'time'>): JournalEntry {
      const added = {time: Date.now(), ...entry}
      entries.push(added)
      return added
    },
    clear: () => entries.splice(0),
  }
}

export type Journal = ReturnType<typeof createJournal>
