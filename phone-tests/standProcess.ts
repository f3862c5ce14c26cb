import {createLedger} from '../stand/ledger/createLedger'
import {startStand} from '../stand/startStand'

/** A process of its own: the test's globals are a phone's, and the stand needs Node's. It answers any message with its state. */
async function serve() {
  const stand = await startStand({appFolder: 'dist/web'})
  const tell = () =>
    process.send?.({
      url: stand.url,
      journal: stand.journal.entries,
      ledger: stand.use(createLedger).newEntries('1001'),
    })
  process.on('message', tell)
  process.on('disconnect', () => process.exit())
}

void serve()
