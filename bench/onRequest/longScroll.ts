import type {Page} from '@playwright/test'
import {stop} from '../../scripts/stop'
import {createOrders} from '../../stand/domains/board/createOrders'
import type {Stand} from '../../stand/startStand'
import type {Measure, Result} from '../measurement'
import {lostFrames} from '../tools/lostFrames'
import {firstOrder, openCold} from '../tools/openCold'
import {inTurns, pick, repeatedly} from '../tools/runs'
import {appSite, referenceSite} from '../tools/sites'
import {swipe} from '../tools/swipe'

const ORDERS = 500
const FEW_ORDERS = 100
const MANY_ORDERS = 1500
/** A swipe passes about ten orders, or fewer when it has to wait for a page. */
const ENOUGH_SWIPES = 1000

type IsDone = (page: Page) => Promise<boolean> | boolean

/** Scrolls through the orders without a stop, and looks at the memory afterwards. */
export const measure: Measure = async () => {
  const [app, reference] = [await appSite(), await referenceSite()]
  const runs = await inTurns(
    async () => scroll(await openCold(app), () => ordersSentBy(app) >= ORDERS),
    async () => scroll(await openCold(reference, {orders: String(ORDERS)}), isAtEnd),
  )
  // With all their pictures at once the bare rows are slow themselves, so being level with them says little.
  const textRuns = await repeatedly(async () =>
    scroll(await openCold(reference, {orders: String(ORDERS), textOnly: ''}), isAtEnd),
  )
  return [
    {what: `Lost over ${ORDERS} orders`, unit: 'frames', ...pick(runs, ({lost}) => lost)},
    {
      what: 'The same',
      unit: 'frames',
      ...pick({...runs, reference: textRuns}, ({lost}) => lost),
      remark: 'beside rows of text alone',
    },
    {what: 'Memory after it', unit: 'MB', ...pick(runs, ({memory}) => memory)},
    await memoryGrowth(app),
  ]
}

async function scroll(page: Page, isDone: IsDone) {
  await firstOrder(page)
  await page.evaluate('bench.frames.length = 0')
  await swipeUntil(page, isDone)
  const lost = lostFrames(await page.evaluate<number[]>('bench.frames'))
  const memory = await megabytesInUse(page)
  await page.context().close()
  return {lost, memory}
}

/** What a long scroll leaves behind. One run at full speed: the figure hardly varies, and time plays no part in it. */
async function memoryGrowth(app: Stand): Promise<Result> {
  const page = await openCold(
    app,
    {},
    {slowdown: 1, prepare: () => app.use(createOrders).publish(MANY_ORDERS)},
  )
  await firstOrder(page)
  const topOrder = page.getByTestId(`order_snippet_view_${app.use(createOrders).all()[0]?.id}`)
  await swipeUntil(page, () => ordersSentBy(app) >= FEW_ORDERS)
  const afterFew = await megabytesInUse(page)

  await swipeUntil(page, () => ordersSentBy(app) >= MANY_ORDERS)
  await page.getByTestId('orders_board_view').evaluate(list => {
    list.scrollTop = 0
  })
  await topOrder.waitFor()
  const afterMany = await megabytesInUse(page)
  await page.context().close()
  return {
    what: `Memory, ${MANY_ORDERS} and back up`,
    unit: 'MB',
    app: [afterMany],
    reference: [afterFew],
    remark: `against the app after ${FEW_ORDERS} orders; limit 1.3`,
  }
}

async function swipeUntil(page: Page, isDone: IsDone) {
  const devTools = await page.context().newCDPSession(page)
  for (let swipes = 0; !(await isDone(page)); swipes++) {
    if (swipes === ENOUGH_SWIPES) stop('The list ends before enough orders have been scrolled.')
    await swipe(devTools)
  }
}

async function megabytesInUse(page: Page) {
  const devTools = await page.context().newCDPSession(page)
  await devTools.send('HeapProfiler.collectGarbage')
  return (await devTools.send('Runtime.getHeapUsage')).usedSize / 1e6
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
