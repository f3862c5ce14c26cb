import type {Page} from '@playwright/test'
import type {Stand} from '../../stand/startStand'
import type {Measure, Result} from '../measurement'
import {type Counts, startCounting, untilStill} from '../tools/countsInPage'
import {addressOf, firstOrder, newPhone} from '../tools/openCold'
import {inTurns, pick, repeatedly} from '../tools/runs'
import {appSite, referenceSite} from '../tools/sites'
import {watchThreadTime} from '../tools/threadTime'

/** As many orders as the app asks for at first. */
const FIRST_PAGE = {orders: '10'}
/** A browser keeps a script's compiled code once it has run it twice. */
const STARTS_UNTIL_CACHED = 2

/** From opening the page, signed in, to the first order on screen. */
export const measure: Measure = async () => {
  const [app, reference] = [await appSite(), await referenceSite()]
  const counted = await repeatedly(() => countStart(app))
  const count = (what: string, figure: keyof (typeof counted)[number], unit = ''): Result => ({
    what,
    unit,
    app: counted.map(run => run[figure]),
  })
  const timed = await inTurns(
    () => timeStarts(app),
    () => timeStarts(reference, FIRST_PAGE),
  )
  const remark = 'beside the bare page'
  return [
    count('Script loaded', 'kilobytes', 'KB'),
    count('Modules run', 'modules'),
    count('Functions run', 'functions'),
    count('Commits', 'commits'),
    count('Mounts', 'mounts'),
    {what: 'Thread time, cold', unit: 'ms', ...pick(timed, ({cold}) => cold), remark},
    {what: 'Thread time, with cached code', unit: 'ms', ...pick(timed, ({cached}) => cached), remark},
  ]
}

/**
 * No race decides what is counted. The orders come last of all answers, as they mostly do; the phone never has the idle
 * moment in which the app does what can wait; and the page stands still at its first order.
 */
async function countStart(site: Stand) {
  const page = await newPhone({slowdown: 1})
  await startCounting(page)
  await page.addInitScript('requestIdleCallback = () => 0')
  const devTools = await page.context().newCDPSession(page)
  await devTools.send('Debugger.enable')
  await devTools.send('Profiler.enable')
  await devTools.send('Profiler.startPreciseCoverage', {callCount: false, detailed: false})
  const paused = new Promise(resolve => devTools.once('Debugger.paused', resolve))

  const address = addressOf(site)
  site.rules.add({name: 'KeSearchBoardItems', hold: true, times: 1})
  await page.goto(address)
  await page.getByTestId('orders_board_skeleton').waitFor()
  await untilStill(page)
  site.rules.release()
  await Promise.race([paused, firstOrder(page)])

  const {result: scripts} = await devTools.send('Profiler.takePreciseCoverage')
  const functions = scripts
    .filter(({url}) => url.endsWith('.js'))
    .flatMap(script => script.functions)
    .filter(({ranges}) => ranges[0]?.count).length
  const {result} = await devTools.send('Runtime.evaluate', {expression: 'counts', returnByValue: true})
  await devTools.send('Debugger.disable')
  const {script} = await firstOrder(page)
  await page.context().close()
  return {...(result.value as Counts), functions, kilobytes: script / 1000}
}

async function timeStarts(site: Stand, query?: Record<string, string>) {
  const page = await newPhone()
  const address = addressOf(site, query)
  const cold = await timeStart(page, address)
  for (let start = 1; start < STARTS_UNTIL_CACHED; start++) await timeStart(page, address)
  const cached = await timeStart(page, address)
  await page.context().close()
  return {cold, cached}
}

async function timeStart(page: Page, address: string) {
  const worked = await watchThreadTime(page)
  await page.goto(address, {waitUntil: 'commit'})
  await firstOrder(page)
  const time = await worked()
  await page.waitForLoadState('networkidle')
  return time
}
