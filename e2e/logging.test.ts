/*
 * Drives the app in a browser page against a local stand and checks that log records and analytics
 * events reach it, whether the app stays online, goes offline or is closed midway. Each test
 * writes numbered entries under one message through the app's own logging object, then reads the
 * stand's journal back. Delivery is judged by which numbers are missing, so order and repeats
 * don't matter. The restart tests swap the page within one browser context, so what the first page
 * stored is there for the second.
 */
import type {Stand} from '~/stand/startStand'
import {App} from './App'
import {expect, test} from './test'

const LOGS = '/clientLogger/'
const EVENTS = '/warp/v2/analytics_v2'
const MESSAGE = 'Numbered'

interface LogRecord {
  message: string
  data: {msgData?: {number?: number}}
}

interface EventBatch {
  events: {event_name: string; payload: {number?: number}}[]
}

/**
 * Only requests answered with 200 count, so a batch that got a 503 isn't taken for delivered. The
 * body's type is a cast and is not checked at run time.
 */
const accepted = <Body>(stand: Stand, path: string) =>
  stand.journal.entries
    .filter(({name, status}) => name === path && status === 200)
    .map(({data}) => data as Body)

const records = (stand: Stand) =>
  accepted<LogRecord[]>(stand, LOGS)
    .flat()
    .filter(({message}) => message === MESSAGE)

const events = (stand: Stand) =>
  accepted<EventBatch>(stand, EVENTS)
    .flatMap(batch => batch.events)
    .filter(({event_name}) => event_name === MESSAGE)

/** Writes one log record and one event under each number. */
const write = (app: App, count: number) =>
  app.phone(
    ({app: {logging}}, {count, message}) => {
      // A count of 3 writes the numbers 0, 1 and 2, the same range that `missing` walks through.
      for (let number = 0; number < count; number++) {
        logging.logger.info({msgData: {number}}, message)
        logging.registerEvent(message, {number})
      }
    },
    {count, message: MESSAGE},
  )

const storedIn = (app: App, dbName: string) =>
  app.phone(
    async ({app: {sqlite}}, {dbName, message}) => {
      const database = await sqlite.open(dbName)
      // A query that fails, for instance before the table exists, counts as no rows, so callers
      // can simply poll.
      return (await database.all('SELECT 1 FROM logs WHERE instr(data, ?)', [message]).catch(() => [])).length
    },
    {dbName, message: MESSAGE},
  )

/** Sends batch after batch until the stand has every number below these counts. */
async function expectDelivery(app: App, stand: Stand, counts: {records: number; events: number}) {
  // A count of 3 with the numbers [0, 2] gives [1]. Duplicates and numbers from the count upwards
  // are ignored, and a count of 0 asks for nothing.
  const missing = (count: number, numbers: unknown[]) =>
    [...Array(count).keys()].filter(number => !numbers.includes(number))

  await expect
    .poll(
      async () => {
        await app.phone(({app: {logging}}) => logging.sendNow())
        return {
          records: missing(
            counts.records,
            records(stand).map(({data}) => data.msgData?.number),
          ),
          events: missing(
            counts.events,
            events(stand).map(({payload}) => payload.number),
          ),
        }
      },
      {timeout: 30_000, intervals: [200]},
    )
    .toEqual({records: [], events: []})
}

/**
 * The offline flag belongs to the context and outlives the page, so it is lifted before the new
 * page loads. With the journal emptied, only what the second run sends can satisfy a later check.
 */
async function reopened({page}: App, stand: Stand) {
  const context = page.context()
  await page.close()
  await context.setOffline(false)
  stand.rules.clear()
  stand.journal.clear()
  const app = new App(await context.newPage(), stand)
  await app.open()
  return app
}

test('records and events arrive with the phone and the city, which is asked for once', async ({
  app,
  stand,
}) => {
  await app.open()
  await write(app, 3)
  await expectDelivery(app, stand, {records: 3, events: 3})

  expect(records(stand)[0]?.data).toMatchObject({
    user: null,
    geo: {name: 'msk', country: 'rus'},
    zelko: {client: {application: {type: 'ANDROID', name: 'RNMOBKE'}}, prep: {id: ''}},
    user_agent: {
      original: expect.stringMatching(/^ANDROID: 14 API: 34 RNMOBKE: .* CodePush: v1150 UserAgent: Mozilla/),
    },
  })
  expect(events(stand)[0]).toMatchObject({
    payload: {uid: expect.stringMatching(/^[0-9a-f]{32}$/)},
    issuer: {platform: 'android', app_name: 'RNMOBKE', device_brand: 'google'},
  })
  expect(stand.journal.entries.filter(({name}) => name === 'LogerBaseFetcher')).toHaveLength(1)
})

test('what was written offline is sent by the next run', async ({app, stand}) => {
  await app.open({as: 'marina'})
  // A phone has its database built in; the page must have loaded it before the network goes.
  await app.phone(({app: {sqlite}}) => sqlite.open('logger_db').then(() => {}))
  await app.page.context().setOffline(true)
  await write(app, 300)
  // Both stores must hold all 300 before the page is closed, or writes still under way would go
  // with it.
  await expect.poll(() => storedIn(app, 'logger_db')).toBe(300)
  await expect.poll(() => storedIn(app, 'analytic_db_v2')).toBe(300)
  await app.phone(({app: {logging}}) => logging.sendNow())

  await expectDelivery(await reopened(app, stand), stand, {records: 300, events: 300})
})

test('nothing stored is lost when the page is closed between writes, with a batch on its way', async ({
  app,
  stand,
}) => {
  // While this rule stands no log batch gets its answer, so the page closes with one pending.
  stand.rules.add({name: LOGS, hold: true, status: 503})
  await app.open({as: 'marina'})
  await app.phone(({app: {logging}}, message) => {
    let number = 0
    setInterval(() => logging.logger.info({msgData: {number: number++}}, message), 20)
  }, MESSAGE)
  await expect.poll(() => stand.journal.entries.some(({name}) => name === LOGS), {timeout: 20_000}).toBe(true)
  await expect.poll(() => storedIn(app, 'logger_db')).toBeGreaterThan(0)
  // The interval goes on writing after this count, so it is a lower bound: if it is 40, the
  // numbers 0 to 39 must arrive, and later ones may or may not.
  const stored = await storedIn(app, 'logger_db')

  await expectDelivery(await reopened(app, stand), stand, {records: stored, events: 0})
})
