import type {Page} from '@playwright/test'
import {asPageScript} from './asPageScript'

export interface Counts {
  /** Modules of the bundle that have run. */
  modules: number
  commits: number
  /** Drawings of components, first ones included. */
  renders: number
  mounts: number
}

interface Fiber {
  child: Fiber | null
  sibling: Fiber | null
  alternate: Fiber | null
  flags: number
}

type Define = (factory: (...args: unknown[]) => void, ...rest: unknown[]) => void

/** Runs in the page before the bundle does: stands between it and its modules, and where React's developer tools would. */
function count() {
  const PERFORMED_WORK = 1
  const counts: Counts = {modules: 0, commits: 0, renders: 0, mounts: 0}

  let define: Define | undefined
  const defineCounted: Define = (factory, ...rest) =>
    define?.(
      (...args) => {
        counts.modules++
        factory(...args)
      },
      ...rest,
    )
  Object.defineProperty(globalThis, '__d', {
    get: () => defineCounted,
    set(original) {
      define = original
    },
  })

  function visit(first: Fiber | null) {
    for (let fiber = first; fiber; fiber = fiber.sibling) {
      if (fiber.flags & PERFORMED_WORK) {
        counts.renders++
        if (!fiber.alternate) counts.mounts++
      }
      if (fiber.child !== fiber.alternate?.child) visit(fiber.child)
    }
  }

  Object.assign(globalThis, {
    counts,
    __REACT_DEVTOOLS_GLOBAL_HOOK__: {
      supportsFiber: true,
      inject: () => 1,
      onCommitFiberRoot(_renderer: number, root: {current: Fiber}) {
        counts.commits++
        visit(root.current)
      },
    },
  })
}

/** To be called before the page opens. Counting takes time, so a counted run is never timed. */
export const startCounting = (page: Page) => page.addInitScript({content: asPageScript(count)})

export const readCounts = (page: Page) => page.evaluate<Counts>('counts')

/** Until nothing has been run or drawn for a while. */
export async function untilStill(page: Page) {
  const QUIET_MS = 1000
  let before: string
  let after = JSON.stringify(await readCounts(page))
  do {
    before = after
    await page.waitForTimeout(QUIET_MS)
    after = JSON.stringify(await readCounts(page))
  } while (before !== after)
}
