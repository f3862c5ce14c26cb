import {expect, type Locator, type Page} from '@playwright/test'
import type {Stand} from '~/stand/startStand'

/** The requests of one operation that have reached the stand. */
export const requests = (stand: Stand, operation: string) =>
  stand.journal.entries.filter(({name}) => name === operation)

/** The data of each of them. */
export const sent = (stand: Stand, operation: string) => requests(stand, operation).map(({data}) => data)

/**
 * A button drops a press that comes right after another, and one in a sheet that is still rising moves away under it: a
 * test is quicker than a finger.
 */
export const pressAgain = (button: Locator, hasWorked: () => boolean | Promise<boolean>) =>
  expect(async () => {
    if (!(await hasWorked())) await button.click({timeout: 2000})
    expect(await hasWorked()).toBe(true)
  }).toPass({intervals: [500]})

/** Two taps before anything is drawn again. */
export async function doubleTap(target: Locator) {
  await target.click({trial: true})
  await target.evaluate((element: HTMLElement) => {
    element.click()
    element.click()
  })
}

/**
 * The app gives the server some seconds before each look at the balance. Only tests that pass them over take a clock
 * of their own: it may hold the app's short timers up for seconds.
 */
export const expectAfterChecks = (page: Page, text: string) =>
  expect(async () => {
    await page.clock.fastForward(1000)
    await expect(page.getByText(text)).toBeVisible({timeout: 200})
  }).toPass({intervals: [0], timeout: 30_000})
