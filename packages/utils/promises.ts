/**
 * Promise helpers for pausing, polling, batching and settling a promise from outside. `waitFor` is
 * built on `sleep`, and `noop` also serves as the initial value of the callbacks in
 * `createManageablePromise`.
 */
export function noop(..._ignored: unknown[]): void {}

export async function asyncNoop(..._ignored: unknown[]): Promise<void> {}

export const sleep = (ms: number) => new Promise<void>(resolve => setTimeout(resolve, ms))

export interface ManageablePromise<T> {
  promise: Promise<T>
  res(value: T | PromiseLike<T>): void
  rej(reason?: unknown): void
}

export function createManageablePromise<T = void>(): ManageablePromise<T> {
  let res: ManageablePromise<T>['res'] = noop
  let rej: ManageablePromise<T>['rej'] = noop
  // The executor runs synchronously inside the constructor, so both placeholders are replaced
  // before the object is returned.
  const promise = new Promise<T>((resolve, reject) => {
    res = resolve
    rej = reject
  })
  return {promise, res, rej}
}

/** Works on `size` items at a time. After a failure no further batch starts. */
export async function batchedPromise<Item, Result>(
  items: readonly Item[],
  size: number,
  work: (item: Item, index: number) => Promise<Result>,
): Promise<Result[]> {
  const results: Result[] = []
  // `size` must be above zero, or `start` would not advance.
  for (let start = 0; start < items.length; start += size) {
    const batch = items.slice(start, start + size).map((item, i) => work(item, start + i))
    // `Promise.all` rejects at the first failure, but the other items of that batch keep running.
    results.push(...(await Promise.all(batch)))
  }
  return results
}

/**
 * The condition is tested before the limit, so it runs at least once, and one that holds late
 * still succeeds. It must answer synchronously: a returned promise is truthy and would end the
 * wait at once.
 */
export async function waitFor(condition: () => unknown, limitMs: number, intervalMs: number): Promise<void> {
  const start = Date.now()
  while (!condition()) {
    if (Date.now() - start >= limitMs) throw new Error('waitFor timeout')
    await sleep(intervalMs)
  }
}
