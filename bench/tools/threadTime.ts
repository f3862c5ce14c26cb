import type {Page} from '@playwright/test'

/** Milliseconds for which the page's thread works meanwhile. A busy machine changes this less than the lost frames. */
export async function threadTimeOf(page: Page, act: () => Promise<unknown>) {
  const devTools = await page.context().newCDPSession(page)
  await devTools.send('Performance.enable', {timeDomain: 'threadTicks'})
  async function worked() {
    const {metrics} = await devTools.send('Performance.getMetrics')
    const tasks = metrics.find(({name}) => name === 'TaskDuration')
    if (!tasks) throw new Error('This browser does not tell how long its tasks take')
    return tasks.value * 1000
  }
  const before = await worked()
  await act()
  return (await worked()) - before
}
