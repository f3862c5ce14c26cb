import {expect, test} from './test'

const DATABASES = ['first', 'second', 'third', 'fourth']

test('four databases are written side by side and keep their rows over a restart', async ({app}) => {
  await app.open()
  await app.phone(async ({app: {sqlite}}, names) => {
    const fill = async (name: string) => {
      const database = await sqlite.open(name)
      await database.exec('CREATE TABLE logs (data TEXT)')
      await database.run('INSERT INTO logs SELECT value FROM json_each(?)', [JSON.stringify([name, 'ещё'])])
    }
    await Promise.all(names.map(fill))
  }, DATABASES)

  await app.page.reload()

  const rows = await app.phone(
    ({app: {sqlite}}, names) =>
      Promise.all(names.map(async name => (await sqlite.open(name)).all('SELECT data FROM logs'))),
    DATABASES,
  )
  expect(rows).toEqual(DATABASES.map(name => [{data: name}, {data: 'ещё'}]))
})
