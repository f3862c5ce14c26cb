import type {Page} from '@playwright/test'
import type {Measure} from '../measurement'
import {firstOrder, openCold} from '../tools/openCold'
import {inTurns, pick} from '../tools/runs'
import {appSite, referenceSite} from '../tools/sites'

/** As many orders as the app asks for at first. */
const FIRST_PAGE = {orders: '10'}

/** From opening the page, signed in and with nothing kept from before, to the first order on screen. */
export const measure: Measure = async () => {
  const [app, reference] = [await appSite(), await referenceSite()]
  const runs = await inTurns(
    async () => start(await openCold(app)),
    async () => start(await openCold(reference, FIRST_PAGE)),
  )
  return [
    {what: 'Start to the first order', unit: 'ms', ...pick(runs, ({time}) => time)},
    {what: 'Script loaded before it', unit: 'KB', ...pick(runs, ({script}) => script / 1000)},
  ]
}

async function start(page: Page) {
  const first = await firstOrder(page)
  await page.context().close()
  return first
}
