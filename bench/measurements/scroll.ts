import type {Page} from '@playwright/test'
import type {Stand} from '../../stand/startStand'
import type {Measure} from '../measurement'
import {asPageScript} from '../tools/asPageScript'
import {type Counts, readCounts, startCounting, untilStill} from '../tools/countsInPage'
import {addressOf, firstOrder, newPhone} from '../tools/openCold'
import {inTurns, pick} from '../tools/runs'
import {appSite, listReferenceSite} from '../tools/sites'
import {threadTimeOf} from '../tools/threadTime'

const ORDERS = 60

/** The same orders are scrolled by the same steps on the board and in a bare FlashList. */
export const measure: Measure = async () => {
  const [app, reference] = [await appSite(), await listReferenceSite()]
  const counted = await inTurns(
    () => countScroll(app),
    () => countScroll(reference),
    1,
  )
  const timed = await inTurns(
    () => timeScroll(app),
    () => timeScroll(reference),
  )
  const remark = 'beside bare rows in a FlashList'
  return [
    {what: 'Renders for each order', unit: '', ...pick(counted, ({renders}) => renders / ORDERS), remark},
    {what: 'Mounts for each order', unit: '', ...pick(counted, ({mounts}) => mounts / ORDERS), remark},
    {what: `Thread time for ${ORDERS} orders`, unit: 'ms', ...timed, remark},
  ]
}

async function countScroll(site: Stand) {
  const page = await newPhone({slowdown: 1})
  await startCounting(page)
  await openAtRest(page, site)
  await untilStill(page)
  const before = await readCounts(page)
  await page.evaluate(asPageScript(scrollPast, ORDERS, true))
  await untilStill(page)
  const after = await readCounts(page)
  await page.context().close()
  return {renders: after.renders - before.renders, mounts: after.mounts - before.mounts}
}

async function timeScroll(site: Stand) {
  const page = await newPhone()
  await openAtRest(page, site)
  const time = await threadTimeOf(page, () => page.evaluate(asPageScript(scrollPast, ORDERS, false)))
  await page.context().close()
  return time
}

async function openAtRest(page: Page, site: Stand) {
  await page.goto(addressOf(site, {orders: String(ORDERS * 2)}))
  await firstOrder(page)
  await page.waitForLoadState('networkidle')
}

/**
 * Runs in the page. One step a frame, however long the frame takes: a busy machine scrolls the same way, only slower.
 * A patient scroll lets each step's requests and drawings end first, so that no race decides what is counted.
 */
async function scrollPast(orders: number, isPatient: boolean) {
  const STEP = 150
  const MOST_FRAMES = 3000
  const list = document.querySelector('[data-testid="orders_board_view"]')
  const seen = new Set<string | null>()

  let underWay = 0
  const send = fetch
  if (isPatient)
    globalThis.fetch = async (...request) => {
      underWay++
      try {
        const answer = await send(...request)
        await answer.clone().arrayBuffer()
        return answer
      } finally {
        underWay--
      }
    }

  async function letStepEnd() {
    const QUIET_FRAMES = 3
    const {counts} = globalThis as unknown as {counts: Counts}
    for (let quiet = 0; quiet < QUIET_FRAMES; ) {
      const {commits} = counts
      await new Promise(requestAnimationFrame)
      quiet = underWay === 0 && commits === counts.commits ? quiet + 1 : 0
    }
  }

  for (let frame = 0; seen.size < orders; frame++) {
    if (!list || frame === MOST_FRAMES)
      throw new Error('The list ends before enough orders have been scrolled')
    list.scrollTop += STEP
    await (isPatient ? letStepEnd() : new Promise(requestAnimationFrame))
    const row = document
      .elementFromPoint(innerWidth / 2, innerHeight / 2)
      ?.closest('[data-testid^="order_snippet_view_"]')
    if (row) seen.add(row.getAttribute('data-testid'))
  }
}
