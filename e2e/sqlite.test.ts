/*
 * Fills four databases at the same time through the app's sqlite, reloads the page as a restart,
 * and reads each one again.
 */
import {expect, test} from './test'

// The app's own: a browser has no files for four more.
const DATABASES = ['logger_db', 'client-metrics-db', 'analytic_db_v2', 'rke-push-logs']

test('four databases are written side by side and keep their rows over a restart', async ({app}) => {
  await app.open()
  await app.phone(async ({app: {sqlite}}, names) => {
    const fill = async (name: string) => {
      const database = await sqlite.open(name)
      await database.exec('CREATE TABLE notes (data TEXT)')
      // json_each gives one row for each element, so a database gets its own name and then 'ещё';
      // the name would betray rows that landed in the wrong one.
      await database.run('INSERT INTO notes SELECT value FROM json_each(?)', [JSON.stringify([name, 'ещё'])])
    }
    await Promise.all(names.map(fill))
  }, DATABASES)

  await app.page.reload()

  const rows = await app.phone(
    ({app: {sqlite}}, names) =>
      Promise.all(names.map(async name => (await sqlite.open(name)).all('SELECT data FROM notes'))),
    DATABASES,
  )
  expect(rows).toEqual(DATABASES.map(name => [{data: name}, {data: 'ещё'}]))
})
