import type {Page} from '@playwright/test'

/**
 * Gives a function that tells how many milliseconds the page's thread has worked: since this call, or since the page
 * opened if it did so afterwards.
 */
export async function watchThreadTime(page: Page) {
  const devTools = await page.context().newCDPSession(page)
  await devTools.send('Performance.enable', {timeDomain: 'threadTicks'})
  return async () => {
    const {metrics} = await devTools.send('Performance.getMetrics')
    const tasks = metrics.find(({name}) => name === 'TaskDuration')
    if (!tasks) throw new Error('This browser does not tell how long its tasks take')
    return tasks.value * 1000
  }
}

/** Milliseconds for which the page's thread works meanwhile. A busy machine changes this less than the lost frames. */
export async function threadTimeOf(page: Page, act: () => Promise<unknown>) {
  const worked = await watchThreadTime(page)
  const before = await worked()
  await act()
  return (await worked()) - before
}
