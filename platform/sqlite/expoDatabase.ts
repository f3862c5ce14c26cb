/*
 * Fits an open expo-sqlite database to the contract; `run` waits for the library's result and
 * drops it.
 */
import type {SQLiteDatabase} from 'expo-sqlite'
import type {Database} from './contract'

export const expoDatabase = (database: SQLiteDatabase): Database => ({
  exec: statements => database.execAsync(statements),
  async run(statement, values = []) {
    await database.runAsync(statement, values)
  },
  all: (query, values = []) => database.getAllAsync(query, values),
})
