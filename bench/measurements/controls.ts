import type {Page} from '@playwright/test'
import {drag} from '../../e2e/gestures'
import type {Measure, Result} from '../measurement'
import {lostFrames} from '../tools/lostFrames'
import {openCold} from '../tools/openCold'
import {RUNS} from '../tools/runs'
import {appSite} from '../tools/sites'

const TEXT = 'Здравствуйте! Могу приехать завтра после шести'
/** A fast typist, in milliseconds. */
const BETWEEN_KEYS = 80
const MIDDLE = {x: 206, y: 450}

interface Scene {
  what: string
  gallery: string
  /** Not counted. */
  prepare(page: Page): Promise<unknown>
  act(page: Page): Promise<unknown>
}

const SCENES: Scene[] = [
  {
    what: `Lost typing ${TEXT.length} letters`,
    gallery: 'inputs',
    prepare: page => page.getByTestId('name').tap(),
    act: page => page.keyboard.type(TEXT, {delay: BETWEEN_KEYS}),
  },
  {
    what: 'Lost dragging a sheet 4 times',
    gallery: 'sheets',
    async prepare(page) {
      await page.getByText('FlatList').tap()
      await page.getByText('Заказ № 60').waitFor({state: 'attached'})
    },
    async act(page) {
      for (let time = 0; time < 4; time++) {
        await drag(page, MIDDLE, {by: {y: 300}})
        await atRest(page)
      }
    },
  },
  {
    what: 'Lost swiping photos 4 times',
    gallery: 'photoGallery',
    prepare: page => page.getByText('Сергей Волков').waitFor(),
    async act(page) {
      for (const x of [-180, 180, -180, 180]) {
        await drag(page, MIDDLE, {by: {x}, speed: 1500})
        await atRest(page)
      }
    },
  },
]

/** Types, drags and swipes on pages of the kit's gallery. */
export const measure: Measure = async () => {
  const site = await appSite()
  const results: Result[] = []
  for (const {what, gallery, prepare, act} of SCENES) {
    const app: number[] = []
    for (let run = 0; run < RUNS; run++) {
      const page = await openCold(site, {gallery})
      await prepare(page)
      await page.waitForLoadState('networkidle')
      await atRest(page)
      await page.evaluate('bench.frames.length = 0')
      await act(page)
      await atRest(page)
      app.push(lostFrames(await page.evaluate<number[]>('bench.frames')))
      await page.context().close()
    }
    results.push({what, unit: 'frames', app})
  }
  return results
}

/** Longer than any of the animations that a lifted finger starts. */
const atRest = (page: Page) => page.waitForTimeout(600)
