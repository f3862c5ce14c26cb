export interface Sqlite {
  /** Fails in a second browser tab, because the files belong to the first one; it may be tried again later. */
  open(name: string): Promise<Database>
}

export type SqlValue = string | number | null

/**
 * A statement is done as a whole or not at all, also when the app ends in the middle of it. It costs several messages
 * to another thread, so many rows go into one, as a JSON text:
 * `INSERT INTO logs SELECT value->>0, value->>1 FROM json_each(?)`.
 */
export interface Database {
  /** Several statements without values, such as those that make the tables. */
  exec(statements: string): Promise<void>
  run(statement: string, values?: SqlValue[]): Promise<void>
  all<Row>(query: string, values?: SqlValue[]): Promise<Row[]>
}
