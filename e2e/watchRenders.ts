import type {Page} from '@playwright/test'

interface Fiber {
  child: Fiber | null
  sibling: Fiber | null
  alternate: Fiber | null
  flags: number
  memoizedProps: {orderId?: string} | null
}

/** Runs in the page before React does, and listens where its developer tools would. */
function listen() {
  const PERFORMED_WORK = 1
  const redrawn = new Set<string>()

  function visit(first: Fiber | null, orderAbove?: string) {
    for (let fiber = first; fiber; fiber = fiber.sibling) {
      const orderId = fiber.memoizedProps?.orderId ?? orderAbove
      if (orderId && fiber.flags & PERFORMED_WORK) redrawn.add(orderId)
      if (fiber.child !== fiber.alternate?.child) visit(fiber.child, orderId)
    }
  }

  Object.assign(globalThis, {
    redrawn,
    __REACT_DEVTOOLS_GLOBAL_HOOK__: {
      renderers: new Map(),
      supportsFiber: true,
      inject: () => 1,
      onCommitFiberRoot: (_renderer: number, root: {current: Fiber}) => visit(root.current),
      onCommitFiberUnmount() {},
    },
  })
}

/** To be called before the app opens. Tells in the rows of which orders any component has been drawn. */
export async function watchRenders(page: Page) {
  await page.addInitScript(listen)
  return {
    redrawnOrders: () => page.evaluate<string[]>('[...redrawn]'),
    forget: () => page.evaluate('redrawn.clear()'),
  }
}
