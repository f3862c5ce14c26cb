import {drag} from '../../e2e/gestures'
import type {Stand} from '../../stand/startStand'
import type {Measure} from '../measurement'
import {lostFrames} from '../tools/lostFrames'
import {openCold} from '../tools/openCold'
import {inTurns} from '../tools/runs'
import {appSite} from '../tools/sites'

/** To the last photo and back. */
const SWIPES = [-1, -1, -1, 1, 1, 1]

/** A thousand rows of the kit's texts and buttons beside the same rows of plain views, and the photo viewer. */
export const measure: Measure = async () => {
  const site = await appSite()
  const runs = await inTurns(
    () => drawRows(site, 'kit'),
    () => drawRows(site, 'plain'),
  )
  return [
    {what: 'Drawing 1,000 rows', unit: 'ms', ...runs},
    {what: `Lost over ${SWIPES.length} photo swipes`, unit: 'frames', app: [await swipePhotos(site)]},
  ]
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

async function swipePhotos(site: Stand) {
  const page = await openCold(site, {gallery: 'photoGallery'})
  await page.waitForLoadState('networkidle')
  await page.evaluate('bench.frames.length = 0')
  for (const direction of SWIPES) {
    await drag(page, {x: 206, y: 450}, {by: {x: 180 * direction}})
    // The strip glides on after the finger has gone; asking the page about it would cost frames.
    await page.waitForTimeout(500)
  }
  const lost = lostFrames(await page.evaluate<number[]>('bench.frames'))
  await page.context().close()
  return lost
}
