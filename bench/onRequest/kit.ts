import type {Page} from '@playwright/test'
import type {Stand} from '../../stand/startStand'
import type {Measure} from '../measurement'
import {openCold} from '../tools/openCold'
import {inTurns, pick} from '../tools/runs'
import {appSite} from '../tools/sites'
import {threadTimeOf} from '../tools/threadTime'

/** A thousand rows of the kit's texts and buttons beside the same rows of plain views. */
export const measure: Measure = async () => {
  const site = await appSite()
  const runs = await inTurns(
    () => drawRows(site, 'kit'),
    () => drawRows(site, 'plain'),
  )
  return [
    {what: 'Drawing 1,000 rows', unit: 'ms', ...pick(runs, ({time}) => time)},
    {what: 'The thread works for them', unit: 'ms', ...pick(runs, ({worked}) => worked)},
  ]
}

async function drawRows(site: Stand, kind: 'kit' | 'plain') {
  const page = await openCold(site, {gallery: 'manyRows'})
  await page.waitForLoadState('networkidle')
  let time = 0
  const worked = await threadTimeOf(page, async () => {
    time = await fromPressToPaint(page, `draw_${kind}`)
  })
  await page.context().close()
  return {time, worked}
}

function fromPressToPaint(page: Page, testId: string) {
  return page.getByTestId(testId).evaluate(async (button: HTMLElement) => {
    const start = performance.now()
    button.click()
    do await new Promise(requestAnimationFrame)
    while (!document.querySelector('[data-testid="row"]'))
    // The frame in which the rows were found has been painted when the next one begins.
    await new Promise(requestAnimationFrame)
    return performance.now() - start
  })
}
