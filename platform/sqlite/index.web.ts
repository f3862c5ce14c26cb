import {createTurns} from '../turns'
import type {Sqlite} from './contract'
import {expoDatabase} from './expoDatabase'
import {untilFilesAreFree} from './untilFilesAreFree'

/**
 * All databases share one worker, which breaks when it gets its second task before it has opened its files for the
 * first one. It has six files for four databases and their journals, which is enough while one writes at a time.
 */
const inTurn = createTurns()

let isWorkerReady = false

export const sqlite: Sqlite = {
  open: name =>
    inTurn(async () => {
      if (!isWorkerReady) await untilFilesAreFree()
      const {openDatabaseAsync} = await import('expo-sqlite')
      const database = expoDatabase(await openDatabaseAsync(name))
      isWorkerReady = true
      // A browser pays for each write to a file, hardly for its length. Only a new database takes this.
      await database.exec('PRAGMA page_size = 32768')
      return {
        exec: statements => inTurn(() => database.exec(statements)),
        run: (statement, values) => inTurn(() => database.run(statement, values)),
        all: (query, values) => inTurn(() => database.all(query, values)),
      }
    }),
}
