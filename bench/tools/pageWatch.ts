import {asPageScript} from './asPageScript'

export interface FirstOrder {
  /** Bytes of script that were loaded until then. */
  script: number
}

/** What `watchPage` leaves in the page as `bench`. */
export interface PageWatch {
  firstOrder: Promise<FirstOrder>
  /** When each frame began, in milliseconds. */
  frames: number[]
}

/** Runs in the page before anything else does. */
function watchPage() {
  const GIVE_UP_AFTER_MS = 30_000
  // Somebody listens to the page's console here, as nobody does on a phone, and that makes each line dear.
  for (const level of ['debug', 'log', 'info', 'warn', 'error'] as const) console[level] = () => {}
  const frames: number[] = []

  const isOnScreen = (row: Element) =>
    row.checkVisibility({opacityProperty: true, visibilityProperty: true}) &&
    row.getBoundingClientRect().top < innerHeight

  const loadedScript = () =>
    performance
      .getEntriesByType('resource')
      .filter(entry => entry instanceof PerformanceResourceTiming)
      .filter(({name}) => new URL(name).pathname.endsWith('.js'))
      .reduce((bytes, {decodedBodySize}) => bytes + decodedBodySize, 0)

  const firstOrder = new Promise<FirstOrder>((resolve, reject) => {
    function arrive() {
      resolve({script: loadedScript()})
      // biome-ignore lint/suspicious/noDebugger: a run that counts stops here to read its figures.
      debugger
    }
    function look() {
      const row = document.querySelector('[data-testid^="order_snippet_view_"]')
      // The row that is found now is painted when the next frame begins.
      if (row && isOnScreen(row)) requestAnimationFrame(arrive)
      else if (performance.now() > GIVE_UP_AFTER_MS) reject(new Error('No order came on screen'))
      else requestAnimationFrame(look)
    }
    requestAnimationFrame(look)
  })

  requestAnimationFrame(function count(time) {
    frames.push(time)
    requestAnimationFrame(count)
  })
  Object.assign(globalThis, {bench: {firstOrder, frames} satisfies PageWatch})
}

export const PAGE_WATCH = asPageScript(watchPage)
