import {chromium, type Page} from '@playwright/test'
import once from 'lodash/once'
import {findBrowser} from '../../e2e/browser/findBrowser'
import {stop} from '../../scripts/stop'
import type {Stand} from '../../stand/startStand'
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

const PHONE = {viewport: SCREEN, screen: SCREEN, isMobile: true, hasTouch: true}

interface Phone {
  /** 1 for what doesn't depend on time. */
  slowdown?: number
}

/** An empty page on a slow phone. Whoever takes it closes its context. */
export async function newPhone({slowdown = SLOWDOWN}: Phone = {}): Promise<Page> {
  const page = await (await (await browser()).newContext(PHONE)).newPage()
  const devTools = await page.context().newCDPSession(page)
  await devTools.send('Emulation.setCPUThrottlingRate', {rate: slowdown})
  await page.addInitScript({content: PAGE_WATCH})
  return page
}

/** The address at which a site opens signed in. The sample data are as at the start again. */
export function addressOf(site: Stand, query: Record<string, string> = {}) {
  site.reset()
  return `${site.url}/?${new URLSearchParams({...query, authToken: site.signIn('marina')})}`
}

interface Setting extends Phone {
  /** Changes the sample data before the page asks for it. */
  prepare?(): void
}

/** Opens a site with nothing kept from before. */
export async function openCold(
  site: Stand,
  query: Record<string, string> = {},
  {prepare, ...phone}: Setting = {},
) {
  const address = addressOf(site, query)
  prepare?.()
  const page = await newPhone(phone)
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
