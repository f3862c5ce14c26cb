import initSqlJs, {type Database as SqlJsDatabase} from 'sql.js'
import type {Sqlite, SqlValue} from '~/platform/sqlite/contract'

const databases = new Map<string, SqlJsDatabase>()

/** What `~/platform/sqlite` is in unit tests: a real SQLite, whose databases last as long as the test file runs. */
export const sqlite: Sqlite = {
  async open(name) {
    const {Database} = await initSqlJs()
    const database = databases.get(name) ?? new Database()
    databases.set(name, database)
    return {
      exec: async statements => void database.exec(statements),
      run: async (statement, values) => void database.run(statement, values),
      async all<Row>(query: string, values?: SqlValue[]) {
        const statement = database.prepare(query, values)
        const rows: Row[] = []
        while (statement.step()) rows.push(statement.getAsObject() as Row)
        statement.free()
        return rows
      },
    }
  },
}
