import type {Stand} from '../../stand/startStand'
import type {Measure} from '../measurement'
import {openCold} from '../tools/openCold'
import {inTurns} from '../tools/runs'
import {appSite} from '../tools/sites'

/** A thousand rows of the kit's texts and buttons beside the same rows of plain views. */
export const measure: Measure = async () => {
  const site = await appSite()
  const runs = await inTurns(
    () => drawRows(site, 'kit'),
    () => drawRows(site, 'plain'),
  )
  return [{what: 'Drawing 1,000 rows', unit: 'ms', ...runs}]
}

/** From the press to the paint. */
async function drawRows(site: Stand, kind: 'kit' | 'plain') {
  const page = await openCold(site, {gallery: 'manyRows'})
  await page.waitForLoadState('networkidle')
  const time = await page.getByTestId(`draw_${kind}`).evaluate(async (button: HTMLElement) => {
    const start = performance.now()
    button.click()
    do await new Promise(requestAnimationFrame)
    while (!document.querySelector('[data-testid="row"]'))
    // The frame in which the rows were found has been painted when the next one begins.
    await new Promise(requestAnimationFrame)
    return performance.now() - start
  })
  await page.context().close()
  return time
}
