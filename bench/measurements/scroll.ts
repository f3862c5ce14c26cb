import type {Page} from '@playwright/test'
import {stop} from '../../scripts/stop'
import type {Stand} from '../../stand/startStand'
import type {Measure} from '../measurement'
import {lostFrames} from '../tools/lostFrames'
import {firstOrder, openCold} from '../tools/openCold'
import {inTurns, pick} from '../tools/runs'
import {appSite, referenceSite} from '../tools/sites'
import {swipe} from '../tools/swipe'

const ORDERS = 500
const ENOUGH_SWIPES = 200

/** Scrolls through the orders without a stop, and looks at the memory afterwards. */
export const measure: Measure = async () => {
  const [app, reference] = [await appSite(), await referenceSite()]
  const runs = await inTurns(
    async () => scroll(await openCold(app), async () => ordersSentBy(app) >= ORDERS),
    async () => scroll(await openCold(reference, {orders: String(ORDERS)}), isAtEnd),
  )
  return [
    {what: `Lost over ${ORDERS} orders`, unit: 'frames', ...pick(runs, ({lost}) => lost)},
    {what: 'Memory after it', unit: 'MB', ...pick(runs, ({memory}) => memory / 1e6)},
  ]
}

async function scroll(page: Page, isDone: (page: Page) => Promise<boolean>) {
  const devTools = await page.context().newCDPSession(page)
  await firstOrder(page)
  await page.evaluate('bench.frames.length = 0')
  for (let swipes = 0; !(await isDone(page)); swipes++) {
    if (swipes === ENOUGH_SWIPES) stop(`The list ends before ${ORDERS} orders have been scrolled.`)
    await swipe(devTools)
  }
  const lost = lostFrames(await page.evaluate<number[]>('bench.frames'))

  await devTools.send('HeapProfiler.collectGarbage')
  const {usedSize} = await devTools.send('Runtime.getHeapUsage')
  await page.context().close()
  return {lost, memory: usedSize}
}

/** The app loads page by page while it is scrolled. */
const ordersSentBy = ({journal}: Stand) =>
  journal.entries
    .filter(({name, status}) => name === 'KeSearchBoardItems' && status === 200)
    .reduce((orders, {data}) => orders + (data as {pageSize: number}).pageSize, 0)

const isAtEnd = (page: Page) =>
  page
    .getByTestId('orders_board')
    .evaluate(list => list.scrollTop + list.clientHeight >= list.scrollHeight - 1)
