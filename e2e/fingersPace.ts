import {setTimeout} from 'node:timers/promises'
import type {Locator, Page} from '@playwright/test'
import {SECOND_TAP_MS} from '~/platform/secondTap/secondTap'

const LONGEST_ANSWER_MS = 5000

/**
 * A test taps quicker than a person looks, and the app may take its tap for the second one of a hasty finger. Then the
 * test's finger does what a person would: it taps again.
 */
export async function tapAtAFingersPace(page: Page) {
  await page.addInitScript(countUnheardTaps)
  const locators: Locator & {hasPace?: boolean} = Object.getPrototypeOf(page.locator('body'))
  if (locators.hasPace) return
  locators.hasPace = true
  for (const [act, taps] of [
    ['tap', 1],
    ['click', 1],
    ['dblclick', 2],
  ] as const) {
    const actAtOnce = locators[act]
    locators[act] = async function (this: Locator, options) {
      const before = await unheardTaps(this.page())
      await actAtOnce.call(this, options)
      if ((await unheardTaps(this.page())) - before < taps) return
      await this.page().waitForTimeout(SECOND_TAP_MS)
      await actAtOnce.call(this, options)
    }
  }
}

declare global {
  interface Window {
    unheardTaps?: number
  }
}

/** Runs in the page before the app does. To the app, a tap that doesn't count is one that was taken away. */
function countUnheardTaps() {
  window.unheardTaps = 0
  const count = ({isTrusted}: Event) => {
    if (!isTrusted) window.unheardTaps = (window.unheardTaps ?? 0) + 1
  }
  window.addEventListener('pointercancel', count, {capture: true})
}

/** None in a page that the tap has closed or left. Such a one may never answer. */
const unheardTaps = (page: Page) =>
  Promise.race([
    page.evaluate(() => window.unheardTaps ?? 0).catch(() => 0),
    setTimeout(LONGEST_ANSWER_MS, 0, {ref: false}),
  ])
