import {expect, type Page, test} from '@playwright/test'

/** Marks a test whose figures `npm run bench` prints. */
export const COUNTS = {tag: '@counts'}

/** Hands a figure to the bench, and back to the test. */
export function noteCount(what: string, count: number) {
  test.info().annotations.push({type: 'count', description: JSON.stringify({what, count})})
  return count
}

interface Fiber {
  child: Fiber | null
  sibling: Fiber | null
  alternate: Fiber | null
  flags: number
  memoizedProps: {orderId?: string; testID?: string} | null
}

/** Runs in the page before React does, and listens where its developer tools would. */
function listen() {
  const PERFORMED_WORK = 1
  const redrawn = new Set<string>()
  /** For each drawing of a component, the test ids of the views around it. */
  const drawings: string[][] = []

  function visit(first: Fiber | null, orderAbove?: string, viewsAbove: string[] = []) {
    for (let fiber = first; fiber; fiber = fiber.sibling) {
      const orderId = fiber.memoizedProps?.orderId ?? orderAbove
      if (orderId && fiber.flags & PERFORMED_WORK) redrawn.add(orderId)
      const testID = fiber.memoizedProps?.testID
      const views = testID ? [...viewsAbove, testID] : viewsAbove
      if (fiber.flags & PERFORMED_WORK) drawings.push(views)
      if (fiber.child !== fiber.alternate?.child) visit(fiber.child, orderId, views)
    }
  }

  Object.assign(globalThis, {
    redrawn,
    drawings,
    __REACT_DEVTOOLS_GLOBAL_HOOK__: {
      renderers: new Map(),
      supportsFiber: true,
      inject: () => 1,
      onCommitFiberRoot: (_renderer: number, root: {current: Fiber}) => visit(root.current),
      onCommitFiberUnmount() {},
    },
  })
}

/** To be called before the app opens. Tells how many components have been drawn, and in which orders' rows. */
export async function watchRenders(page: Page) {
  await page.addInitScript(listen)
  const count = () => page.evaluate<number>('drawings.length')
  return {
    count,
    /** Until nothing has been drawn for a while: a list mounts its rows in batches. */
    async waitUntilStill() {
      const counts: number[] = []
      async function isStill() {
        counts.push(await count())
        return counts.at(-1) === counts.at(-3)
      }
      await expect.poll(isStill, {intervals: [700], timeout: 40_000}).toBe(true)
    },
    redrawnOrders: () => page.evaluate<string[]>('[...redrawn]'),
    /** How many drawings of components lay inside the view with this test id, and how many elsewhere. */
    async countAround(testID: string) {
      const drawings = await page.evaluate<string[][]>('drawings')
      const inside = drawings.filter(views => views.includes(testID)).length
      return {inside, outside: drawings.length - inside}
    },
    /** The test ids with this beginning of the views in which any component has been drawn. */
    async redrawnViews(prefix: string) {
      const drawings = await page.evaluate<string[][]>('drawings')
      return [...new Set(drawings.flat().filter(testID => testID.startsWith(prefix)))]
    },
    forget: () => page.evaluate('redrawn.clear(), drawings.length = 0'),
  }
}
