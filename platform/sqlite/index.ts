import {openDatabaseAsync} from 'expo-sqlite'
import type {Sqlite} from './contract'
import {expoDatabase} from './expoDatabase'

export const sqlite: Sqlite = {
  async open(name) {
    const database = await openDatabaseAsync(name)
    // Readers and the writer don't wait for each other.
    await database.execAsync('PRAGMA journal_mode = WAL')
    return expoDatabase(database)
  },
}
