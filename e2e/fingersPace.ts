import type {Locator, Page} from '@playwright/test'
import {SECOND_TAP_MS} from '~/platform/secondTap/secondTap'

const NEAR = 40

let last = {x: 0, y: 0, at: 0}

/**
 * A test taps quicker than a person, and at the same place the app would take that for the second tap of a hasty finger.
 * So the test's finger rests there for as long as a person looks before the next tap.
 */
export function tapAtAFingersPace(page: Page) {
  const locators: Locator & {hasPace?: boolean} = Object.getPrototypeOf(page.locator('body'))
  if (locators.hasPace) return
  locators.hasPace = true
  for (const act of ['tap', 'click', 'dblclick'] as const) {
    const actAtOnce = locators[act]
    locators[act] = async function (this: Locator, options) {
      // Where it stands when it has slid in: on the way there it may seem far from the last tap. Not by a trial tap,
      // which Chrome takes for the first half of a double one.
      const element = await this.elementHandle(options)
      await element?.waitForElementState('stable', options).catch(() => {})
      const box = await this.boundingBox(options)
      const point = box ? {x: box.x + box.width / 2, y: box.y + box.height / 2} : last
      const rest = last.at + SECOND_TAP_MS - Date.now()
      if (rest > 0 && Math.hypot(point.x - last.x, point.y - last.y) < NEAR)
        await this.page().waitForTimeout(rest)
      await actAtOnce.call(this, options)
      last = {...point, at: Date.now()}
    }
  }
}
