import type {Measure} from '../measurement'
import {openCold} from '../tools/openCold'
import {inTurns, pick} from '../tools/runs'
import {appSite, referenceSite} from '../tools/sites'

/** The app asks for its first orders in pages of this size. */
const FIRST_PAGE = {orders: '10'}

/** From opening the page, signed in and with nothing kept from before, to the first order on screen. */
export const measure: Measure = async () => {
  const [app, reference] = [await appSite(), await referenceSite()]
  const runs = await inTurns(
    () => start(app),
    () => start(reference, FIRST_PAGE),
  )
  return [
    {what: 'Start to the first order', unit: 'ms', ...pick(runs, ({time}) => time)},
    {what: 'Script loaded before it', unit: 'KB', ...pick(runs, ({script}) => script / 1000)},
  ]
}

async function start(...[site, query]: Parameters<typeof openCold>) {
  const {firstOrder, close} = await openCold(site, query)
  await close()
  return firstOrder
}
