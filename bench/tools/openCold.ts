import {chromium} from '@playwright/test'
import {findBrowser} from '../../e2e/browser/findBrowser'
import {stop} from '../../scripts/stop'
import type {Stand} from '../../stand/startStand'
import {once} from './once'
import {type FirstOrder, PAGE_WATCH} from './pageWatch'

const SLOWDOWN = 4
const SCREEN = {width: 412, height: 915}

const browser = once(async () => {
  const executablePath = await findBrowser().catch(error => stop(error.message))
  return chromium
    .launch({executablePath})
    .catch(() =>
      stop(`${executablePath} doesn't start: name another browser with BROWSER_PATH=/path/to/chrome`),
    )
})

export type ColdPage = Awaited<ReturnType<typeof openCold>>

/** Opens a site signed in, as for the first time and on a slow phone, and waits for its first order. */
export async function openCold(site: Stand, query: Record<string, string> = {}) {
  site.reset()
  const address = `${site.url}/?${new URLSearchParams({...query, authToken: site.signIn('marina')})}`

  const context = await (await browser()).newContext({
    viewport: SCREEN,
    screen: SCREEN,
    isMobile: true,
    hasTouch: true,
  })
  const page = await context.newPage()
  const failures: string[] = []
  page.on('pageerror', error => failures.push(String(error)))
  const devTools = await context.newCDPSession(page)
  await devTools.send('Emulation.setCPUThrottlingRate', {rate: SLOWDOWN})
  await page.addInitScript({content: PAGE_WATCH})
  await page.goto(address)
  const firstOrder = await page
    .evaluate<FirstOrder>('bench.firstOrder')
    .catch(() => stop(['No order came on screen within half a minute.', ...failures].join('\n')))
  return {page, devTools, firstOrder, close: () => context.close()}
}
