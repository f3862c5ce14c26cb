import {expect, type Locator} from '@playwright/test'
import type {Stand} from '~/stand/startStand'

/** The requests of one operation that have reached the stand. */
export const requests = (stand: Stand, operation: string) =>
  stand.journal.entries.filter(({name}) => name === operation)

/** The data of each of them. */
export const sent = (stand: Stand, operation: string) => requests(stand, operation).map(({data}) => data)

/** A button drops a press that comes right after another, and a test is quicker than a finger. */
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
