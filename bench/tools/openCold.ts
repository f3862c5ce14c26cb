import {chromium, type Page} from '@playwright/test'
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

interface Setting {
  /** Changes the sample data before the page asks for it. */
  prepare?(): void
  /** 1 for what doesn't depend on time. */
  slowdown?: number
}

/** Opens a site signed in, with nothing kept from before, on a slow phone. Whoever opens it closes its context. */
export async function openCold(
  site: Stand,
  query: Record<string, string> = {},
  {prepare, slowdown = SLOWDOWN}: Setting = {},
): Promise<Page> {
  site.reset()
  prepare?.()
  const address = `${site.url}/?${new URLSearchParams({...query, authToken: site.signIn('marina')})}`

  const phone = {viewport: SCREEN, screen: SCREEN, isMobile: true, hasTouch: true}
  const context = await (await browser()).newContext(phone)
  const page = await context.newPage()
  const devTools = await context.newCDPSession(page)
  await devTools.send('Emulation.setCPUThrottlingRate', {rate: slowdown})
  await page.addInitScript({content: PAGE_WATCH})
  await page.goto(address)
  return page
}

export async function firstOrder(page: Page): Promise<FirstOrder> {
  try {
    return await page.evaluate<FirstOrder>('bench.firstOrder')
  } catch {
    const reasons = await page.pageErrors()
    return stop(['No order came on screen within half a minute.', ...reasons].join('\n'))
  }
}
