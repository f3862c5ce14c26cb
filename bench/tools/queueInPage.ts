import type {Page} from '@playwright/test'
import type {AppHand} from '../../platform/phone/contract'
import {asPageScript} from './asPageScript'

/** The measuring of the queue, as it runs in the page. Times are in milliseconds. */
function queueInPage() {
  const {sqlite, logging} = (globalThis as unknown as {phone: AppHand}).phone.app
  const DB_NAME = 'bench'
  /** About as long as an enriched log record. */
  const record = (number: number) => ({number, text: 'x'.repeat(700)})
  const records = (count: number) => Array.from({length: count}, (_, number) => record(number))

  async function emptyQueue() {
    const queue = await logging.openQueue(DB_NAME, async () => {})
    const database = await sqlite.open(DB_NAME)
    await database.run('DELETE FROM logs')
    return {queue, database}
  }

  async function timeOf(work: () => Promise<unknown>) {
    const start = performance.now()
    await work()
    return performance.now() - start
  }

  let flooded = 0
  let flooding: ReturnType<typeof setInterval> | undefined

  return {
    async store(count: number) {
      const {queue} = await emptyQueue()
      return timeOf(() => queue.store(records(count)))
    },

    async insertOneByOne(count: number) {
      const {database} = await emptyQueue()
      return timeOf(async () => {
        for (const item of records(count)) {
          await database.run('INSERT INTO logs VALUES (?, ?, ?, 1)', [
            item.number,
            item.number,
            JSON.stringify(item),
          ])
        }
      })
    },

    async insertAtOnce(count: number) {
      const {database} = await emptyQueue()
      return timeOf(() =>
        database.run('INSERT INTO logs SELECT key, key, value, 1 FROM json_each(?)', [
          JSON.stringify(records(count)),
        ]),
      )
    },

    /** Brings the table to this many rows, and sends one batch of them. */
    async flush(stored: number) {
      const queue = await logging.openQueue(DB_NAME, async () => {})
      const database = await sqlite.open(DB_NAME)
      await database.run(
        `WITH RECURSIVE row(ts) AS (
           SELECT coalesce(max(ts), 0) + 1 FROM logs UNION ALL SELECT ts + 1 FROM row LIMIT ? - (SELECT count(*) FROM logs)
         ) INSERT INTO logs SELECT 1e12 + ts, ts, ?, 1 FROM row`,
        [stored, JSON.stringify(record(0))],
      )
      return timeOf(queue.flush)
    },

    /** Logs through the app's logger at this rate. A late timer catches up, so a busy page gets no easier task. */
    async startFlood(perSecond: number) {
      await sqlite.open('logger_db')
      // As in a build for the store. With this command listening, a printed line costs more than all the rest.
      console.log = () => {}
      const start = performance.now()
      flooding = setInterval(() => {
        const due = ((performance.now() - start) * perSecond) / 1000
        while (flooded < due) logging.logger.info({msgData: {number: flooded++}}, 'Flood')
      }, 10)
    },

    /** How long the last record takes to be stored and enriched. */
    async stopFlood() {
      clearInterval(flooding)
      const database = await sqlite.open('logger_db')
      const lastReady = () =>
        database.all(
          `SELECT 1 FROM (SELECT data FROM logs WHERE is_ready = 1 ORDER BY ts DESC LIMIT 20)
           WHERE data->>'$.data.msgData.number' = ?`,
          [flooded - 1],
        )
      return timeOf(async () => {
        while (flooded > 0 && (await lastReady()).length === 0);
      })
    },
  }
}

type QueueInPage = ReturnType<typeof queueInPage>

/** Calls one of the functions above in the page. */
export function inPage<Name extends keyof QueueInPage>(
  page: Page,
  name: Name,
  ...values: Parameters<QueueInPage[Name]>
) {
  const made = `(globalThis.queueInPage ??= ${asPageScript(queueInPage)})`
  return page.evaluate<Awaited<ReturnType<QueueInPage[Name]>>>(`${made}.${name}(${values})`)
}
