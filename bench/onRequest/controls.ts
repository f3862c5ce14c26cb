/*
 * Plays scenes on pages of the gallery and takes the frames lost and the thread time of each. A
 * scene names its page, a preparation that isn't measured and the act that is; play opens a new
 * page for each run, lets it settle, measures the act and closes the page. Typing is set beside
 * the same typing in a bare field, drags and swipes beside the same page left alone for as long.
 */
import type {Page} from '@playwright/test'
import {drag} from '../../e2e/gestures'
import type {Measure, Result} from '../measurement'
import {lostFrames} from '../tools/lostFrames'
import {openCold} from '../tools/openCold'
import {inTurns, pick} from '../tools/runs'
import {appSite} from '../tools/sites'
import {threadTimeOf} from '../tools/threadTime'

const TEXT = 'Здравствуйте! Могу приехать завтра после шести'
/** A fast typist, in milliseconds. */
const BETWEEN_KEYS = 80
/**
 * About half of the phone's 412 by 915 screen.
 */
const MIDDLE = {x: 206, y: 450}
const SHEET_DRAGS = 4
/**
 * Each swipe is undone by the next, so the four add up to no movement.
 */
const PHOTO_SWIPES = [-180, 180, -180, 180]

interface Scene {
  gallery: string
  /** Not counted. */
  prepare(page: Page): Promise<unknown>
  act(page: Page): Promise<unknown>
}

const typing = (field: string): Scene => ({
  gallery: 'inputs',
  // The tap gives the field focus, as the keyboard types into whatever has it.
  prepare: page => page.getByTestId(field).tap(),
  act: page => page.keyboard.type(TEXT, {delay: BETWEEN_KEYS}),
})

const DRAGGING_SHEET: Scene = {
  gallery: 'sheets',
  async prepare(page) {
    await page.getByText('FlatList').tap()
    // Being in the document is enough here; the row needn't be visible.
    await page.getByText('Заказ № 60').waitFor({state: 'attached'})
  },
  async act(page) {
    for (let time = 0; time < SHEET_DRAGS; time++) {
      await drag(page, MIDDLE, {by: {y: 300}})
      await atRest(page)
    }
  },
}

const SWIPING_PHOTOS: Scene = {
  gallery: 'photoGallery',
  prepare: page => page.getByText('Сергей Волков').waitFor(),
  async act(page) {
    for (const x of PHOTO_SWIPES) {
      await drag(page, MIDDLE, {by: {x}, speed: 1500})
      await atRest(page)
    }
  },
}

/** Types, drags and swipes on pages of the kit's gallery. The references show what this machine loses by itself. */
export const measure: Measure = async () => [
  ...(await besideBareField()),
  await besideIdlePage(`Lost dragging a sheet ${SHEET_DRAGS} times`, DRAGGING_SHEET),
  await besideIdlePage(`Lost swiping photos ${PHOTO_SWIPES.length} times`, SWIPING_PHOTOS),
]

async function besideBareField(): Promise<Result[]> {
  const runs = await inTurns(
    () => play(typing('name')),
    () => play(typing('bare')),
  )
  const remark = 'beside a bare field'
  return [
    {what: `Lost typing ${TEXT.length} letters`, unit: 'frames', ...pick(runs, ({lost}) => lost), remark},
    {what: 'The thread works for them', unit: 'ms', ...pick(runs, ({worked}) => worked), remark},
  ]
}

async function besideIdlePage(what: string, scene: Scene): Promise<Result> {
  // Each run of the scene leaves its duration here for the idle run, which waits that long. The
  // scene has to come first, or the idle page would wait 0 ms and have no frames to lose.
  let duration = 0
  const runs = await inTurns(
    async () => {
      const run = await play(scene)
      duration = run.duration
      return run
    },
    () => play({...scene, act: page => page.waitForTimeout(duration)}),
  )
  return {what, unit: 'frames', ...pick(runs, ({lost}) => lost), remark: 'beside the page left alone'}
}

async function play({gallery, prepare, act}: Scene) {
  const page = await openCold(await appSite(), {gallery})
  await prepare(page)
  await page.waitForLoadState('networkidle')
  await atRest(page)
  // Empties the page's list of frame times, so that opening and preparing lose nothing.
  await page.evaluate('bench.frames.length = 0')
  const start = performance.now()
  // Thread time and duration cover the act alone, with the rests inside it. The frame list is read
  // only after one more rest, so frames lost in the last animation still count.
  const worked = await threadTimeOf(page, () => act(page))
  const duration = performance.now() - start
  await atRest(page)
  const lost = lostFrames(await page.evaluate<number[]>('bench.frames'))
  await page.context().close()
  return {lost, worked, duration}
}

/** Longer than any of the animations that a lifted finger starts. */
const atRest = (page: Page) => page.waitForTimeout(600)
