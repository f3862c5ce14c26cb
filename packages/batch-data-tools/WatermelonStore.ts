import {debugConsole} from '@vandro/ke-common/release/debugConsole'
import {sqlite} from '~/platform/sqlite'
import type {Database, SqlValue} from '~/platform/sqlite/contract'
import type {ItemStore, Log, LogUpdate, QueueCallbacks} from './types'

/** The index leads to the oldest ready rows, and to the few that are not ready, however many are stored. */
const SCHEMA = `
  CREATE TABLE IF NOT EXISTS logs (id TEXT PRIMARY KEY, ts INTEGER NOT NULL, data TEXT NOT NULL, is_ready INTEGER NOT NULL);
  CREATE INDEX IF NOT EXISTS logs_ts ON logs (is_ready, ts);
  PRAGMA user_version = 1;`

/** A queue's table in a database of its own, which the first operation opens: plain SQLite, despite the name. */
export class WatermelonStore implements ItemStore {
  private database?: Promise<Database>
  private nextTs = 0

  constructor(
    private readonly dbName: string,
    private readonly callbacks: QueueCallbacks,
  ) {}

  async createLogItems(texts: string[]) {
    // A large save takes times that are still to come, and the next one must stand behind it all the same.
    const firstTs = Math.max(Date.now(), this.nextTs)
    this.nextTs = firstTs + texts.length
    // The clock may be set back between two runs, so the time alone is no id.
    const saveId = Math.random().toString(36).slice(2, 10)
    const rows = texts.map((data, index): Log => {
      const ts = firstTs + index
      return {id: `${ts}-${saveId}`, ts, data, isReady: false}
    })
    await this.writeBatch(
      'INSERT INTO logs SELECT value->>0, value->>1, value->>2, 0 FROM json_each(?)',
      rows.map(({id, ts, data}) => [id, ts, data]),
    )
    return rows
  }

  selectReadyLogItems(limit: number, offset = 0) {
    return this.select('is_ready = 1 ORDER BY ts LIMIT ? OFFSET ?', [limit, offset])
  }

  selectLogItemsByKey(ids: string[]) {
    return this.select('id IN (SELECT value FROM json_each(?))', [JSON.stringify(ids)])
  }

  updateLogItems(updates: LogUpdate[]) {
    return this.writeBatch(
      `UPDATE logs SET data = change.value->>1, is_ready = change.value->>2
       FROM json_each(?) AS change WHERE logs.id = change.value->>0`,
      updates.map(([{id}, {data, isReady}]) => [id, data, Number(isReady)]),
    )
  }

  async deleteLogItems(ids: string[]) {
    const statement = 'DELETE FROM logs WHERE id IN (SELECT value FROM json_each(?))'
    await (await this.open()).run(statement, [JSON.stringify(ids)])
  }

  async setReadyLogItems() {
    await (await this.open()).run('UPDATE logs SET is_ready = 1 WHERE is_ready = 0')
  }

  private async select(condition: string, values: SqlValue[]): Promise<Log[]> {
    const rows = await (await this.open()).all<Omit<Log, 'isReady'> & {is_ready: number}>(
      `SELECT id, ts, data, is_ready FROM logs WHERE ${condition}`,
      values,
    )
    return rows.map(({id, ts, data, is_ready}) => ({id, ts, data, isReady: is_ready === 1}))
  }

  private async writeBatch(statement: string, rows: SqlValue[][]) {
    try {
      await (await this.open()).run(statement, [JSON.stringify(rows)])
    } catch (error) {
      this.callbacks.onError(error)
      throw error
    }
  }

  /** After a failure the next operation tries again: the tab that held the files may be closed by then. */
  private open() {
    this.database ??= openWithTable(this.dbName).catch(error => {
      this.database = undefined
      debugConsole.warn('WatermelonStore db error:', error)
      throw error
    })
    return this.database
  }
}

async function openWithTable(name: string) {
  const database = await sqlite.open(name)
  await database.exec(SCHEMA)
  return database
}
