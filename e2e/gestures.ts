import {expect, type Locator, type Page} from '@playwright/test'

export interface Point {
  x: number
  y: number
}

interface Drag {
  /** How far the finger goes, to the right and down. */
  by: Partial<Point>
  /** Points a second at which the finger leaves the screen. Without it, it comes to rest first. */
  speed?: number
  /** Runs when the finger has arrived and is still on the screen. */
  whileHeld?: () => Promise<unknown>
}

const STEPS = 12
const SLOW_SPEED = 600
const REST_SECONDS = 0.1
const TAP_SECONDS = 0.05

/** Moves one real finger from a point, or from the middle of an element, and lifts it. */
export async function drag(page: Page, from: Point | Locator, {by, speed, whileHeld}: Drag) {
  const start = 'x' in from ? from : await middleOf(from)
  const {x = 0, y = 0} = by
  const at = (share: number) => [{x: start.x + x * share, y: start.y + y * share}]
  const devTools = await page.context().newCDPSession(page)

  // The touches carry their own times, so a busy machine doesn't change the finger's speed.
  let timestamp = Date.now() / 1000
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', touchPoints: Point[], after: number) => {
    timestamp += after
    return devTools.send('Input.dispatchTouchEvent', {type, touchPoints, timestamp})
  }

  await touch('touchStart', at(0), 0)
  // The page draws between the touch of a real finger and its first move.
  await letDraw(page)
  const stepSeconds = Math.hypot(x, y) / (speed ?? SLOW_SPEED) / STEPS
  for (let step = 1; step <= STEPS; step++) await touch('touchMove', at(step / STEPS), stepSeconds)
  // A browser drops a move that goes nowhere, so the resting finger trembles.
  if (!speed) for (const share of [0.999, 1, 0.999, 1]) await touch('touchMove', at(share), REST_SECONDS)
  await whileHeld?.()
  await touch('touchEnd', [], 0.001)
  await devTools.detach()
}

/**
 * Two taps of one finger at one point. Like those of a drag, the touches carry their own times: on a busy machine the
 * second comes late, but tells the time at which a person would have tapped.
 */
export async function tapTwice(page: Page, point: Point, pause: number, between?: () => Promise<unknown>) {
  const devTools = await page.context().newCDPSession(page)
  let timestamp = Date.now() / 1000
  async function tap() {
    await devTools.send('Input.dispatchTouchEvent', {type: 'touchStart', touchPoints: [point], timestamp})
    timestamp += TAP_SECONDS
    await devTools.send('Input.dispatchTouchEvent', {type: 'touchEnd', touchPoints: [], timestamp})
  }
  await tap()
  timestamp += pause / 1000
  await (between?.() ?? page.waitForTimeout(pause))
  await tap()
  await devTools.detach()
}

/** Until the page has drawn what has happened so far. */
export const letDraw = (page: Page) =>
  page.evaluate('new Promise(drawn => requestAnimationFrame(() => requestAnimationFrame(drawn)))')

/** Waits until the element stands still. */
export async function middleOf(element: Locator): Promise<Point> {
  const handle = await element.elementHandle()
  await handle?.waitForElementState('stable')
  const box = await element.boundingBox()
  if (!box) throw new Error(`${element} is not on the screen`)
  return {x: box.x + box.width / 2, y: box.y + box.height / 2}
}

/** The element moves through heights in between while something happens. In slow motion no busy machine misses them. */
export async function expectGlide(element: Locator, happens: () => Promise<unknown>) {
  const glide = await element.evaluateHandle(element => {
    const {animate} = Element.prototype
    Element.prototype.animate = function (...args) {
      const animation = animate.apply(this, args)
      animation.playbackRate = 0.05
      return animation
    }
    const tops = new Set<number>()
    const look = () => {
      tops.add(element.getBoundingClientRect().top)
      requestAnimationFrame(look)
    }
    look()
    return {tops, endSlowMotion: () => Object.assign(Element.prototype, {animate})}
  })
  await happens()
  // More than where it was and where it is now.
  await expect.poll(() => glide.evaluate(({tops}) => tops.size)).toBeGreaterThan(2)
  await glide.evaluate(({endSlowMotion}) => void endSlowMotion())
}
