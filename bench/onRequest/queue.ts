/*
 * Measures how fast records are stored, how long a big batch takes, and what a steady flow of logs
 * costs a board at rest and a scrolling one. The work itself happens in the page: inPage is given
 * the name of a way and a number, and its answer becomes the figure. Storing and flushing keep
 * their pages open over all runs, while the runs with a flow of logs each open a page and close
 * it.
 */
import type {Page} from '@playwright/test'
import type {Measure, Result} from '../measurement'
import {lostFrames} from '../tools/lostFrames'
import {firstOrder, openCold} from '../tools/openCold'
import {inPage} from '../tools/queueInPage'
import {inTurns, pick} from '../tools/runs'
import {appSite} from '../tools/sites'
import {swipe} from '../tools/swipe'
import {threadTimeOf} from '../tools/threadTime'

const RECORDS = 1000
const LOGS_PER_SECOND = 1000
const SWIPES = 10
const SECONDS_AT_REST = 4

/** The queue of logs and events. Its references are not the bare page: each line names its own. */
export const measure: Measure = async () => [
  ...(await throughput()),
  await flush(),
  ...(await whileAtRest()),
  ...(await whileScrolling()),
]

/**
 * Returns once the first order is on screen. Whoever calls it closes the page's context.
 */
async function openApp() {
  const page = await openCold(await appSite())
  await firstOrder(page)
  return page
}

/**
 * The time is taken as milliseconds and turned into records a second: 1,000 records in 50 ms make
 * 1000 * 1000 / 50 = 20,000.
 */
async function throughput(): Promise<Result[]> {
  const page = await openApp()
  const rateOf = (way: 'store' | 'insertOneByOne' | 'insertAtOnce', count: number) => async () =>
    (count * 1000) / (await inPage(page, way, count))
  // Plain inserts one by one get a tenth of the records, 100 instead of 1,000; being rates, the
  // two still compare.
  const oneByOne = await inTurns(rateOf('store', RECORDS), rateOf('insertOneByOne', RECORDS / 10))
  // Storing is measured again, so that each reference has runs of its own taken in turns with it.
  const atOnce = await inTurns(rateOf('store', RECORDS), rateOf('insertAtOnce', RECORDS))
  await page.context().close()
  const line = {what: 'Stored and made ready', unit: '/s'}
  return [
    {...line, ...oneByOne, remark: 'beside one plain insert for each'},
    {...line, ...atOnce, remark: 'beside one plain insert for all'},
  ]
}

async function flush(): Promise<Result> {
  // Two pages, so that the batches of 100,000 and those of 100 never share one.
  const [full, nearlyEmpty] = [await openApp(), await openApp()]
  const runs = await inTurns(
    () => inPage(full, 'flush', 100_000),
    () => inPage(nearlyEmpty, 'flush', 100),
  )
  await Promise.all([full, nearlyEmpty].map(page => page.context().close()))
  return {what: 'A batch of 100,000 stored', unit: 'ms', ...runs, remark: 'beside 100 stored'}
}

/** A scrolling board leaves the thread no pause, and hides what the logs themselves cost. */
async function whileAtRest(): Promise<Result[]> {
  const runs = await inTurns(
    async () => restWhileLogging(await openApp(), LOGS_PER_SECOND),
    async () => restWhileLogging(await openApp(), 0),
  )
  const remark = `with ${LOGS_PER_SECOND} logs a second beside none`
  return [
    {what: 'Lost on a board at rest', unit: 'frames', ...pick(runs, ({lost}) => lost), remark},
    {what: 'The thread works each second', unit: 'ms', ...pick(runs, ({worked}) => worked), remark},
  ]
}

async function restWhileLogging(page: Page, perSecond: number) {
  // What the page still loads after its first order would otherwise be counted with the logs.
  await page.waitForLoadState('networkidle')
  // The flow starts before the frame list is emptied, so frames lost in starting it don't count.
  await inPage(page, 'startFlood', perSecond)
  await page.evaluate('bench.frames.length = 0')
  const worked = await threadTimeOf(page, () => page.waitForTimeout(SECONDS_AT_REST * 1000))
  const lost = lostFrames(await page.evaluate<number[]>('bench.frames'))
  await page.context().close()
  // Thread time is given for one second: 400 ms over the 4 seconds become 100. The lost frames
  // stay a total.
  return {lost, worked: worked / SECONDS_AT_REST}
}

async function whileScrolling(): Promise<Result[]> {
  const runs = await inTurns(
    async () => scrollWhileLogging(await openApp(), LOGS_PER_SECOND),
    async () => scrollWhileLogging(await openApp(), 0),
  )
  // The delay of the last log is shown without a reference, since the other runs ask for 0 logs a
  // second.
  return [
    {
      what: `Lost at ${LOGS_PER_SECOND} logs a second`,
      unit: 'frames',
      ...pick(runs, ({lost}) => lost),
      remark: 'beside no logs',
    },
    {what: 'The last of them ready after', unit: 'ms', app: runs.app.map(({lag}) => lag)},
  ]
}

async function scrollWhileLogging(page: Page, perSecond: number) {
  const devTools = await page.context().newCDPSession(page)
  await inPage(page, 'startFlood', perSecond)
  await page.evaluate('bench.frames.length = 0')
  for (let swipes = 0; swipes < SWIPES; swipes++) await swipe(devTools)
  // The frames are read before the flow is stopped, so whatever stopping it costs is left out of
  // them.
  const lost = lostFrames(await page.evaluate<number[]>('bench.frames'))
  const lag = await inPage(page, 'stopFlood')
  await page.context().close()
  return {lost, lag}
}
