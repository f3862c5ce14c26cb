/*
 * Runs the queue against real SQLite tables while Jest's fake clock drives its timer, so a test
 * decides when a tick comes. `makeQueue` joins a store, a mock request and an error callback;
 * `started` also calls `init`. The tests register items, let time pass, and then compare the
 * batches sent with the rows left. They cover order, batch size, refused and hanging requests,
 * restarts, failed writes and a database that can't be opened.
 */
import {createManageablePromise} from '@vandro/utils'
import {sqlite} from '~/platform/sqlite'
import {quietConsole} from '~/scripts/jest/quietConsole'
import {createQueue} from './createQueue'
import {logSender} from './logSender'
import type {QueueOptions} from './types'
import {WatermelonStore} from './WatermelonStore'

const TICK = 1000
/**
 * Lets pending promises and timers already due run, without reaching the next tick of the queue.
 */
const settle = () => jest.advanceTimersByTimeAsync(0)
const tick = () => jest.advanceTimersByTimeAsync(TICK)
const entries = (...items: unknown[]) => items.map(item => ({item}))
/**
 * `to` is left out: `numbers(0, 3)` gives 0, 1, 2.
 */
const numbers = (from: number, to: number) => Array.from({length: to - from}, (_, index) => from + index)

let printed: ReturnType<typeof quietConsole>

// Runs before any test installs the fake timers, so the first opening happens in real time.
beforeAll(() => sqlite.open('warm'))
beforeEach(() => {
  jest.useFakeTimers()
  printed = quietConsole()
})
// Most tests leave their queue running, so its interval has to be cleared here.
afterEach(() => {
  jest.clearAllTimers()
  jest.restoreAllMocks()
})

/** A second queue of the same test finds the database as the first one left it. */
function makeQueue(options: Partial<QueueOptions<unknown>> = {}) {
  const onError = jest.fn()
  const request = jest.fn(async (_items: unknown[]) => {})
  // The database is named after the running test, which keeps its rows apart from those of other
  // tests.
  const store = new WatermelonStore(expect.getState().currentTestName ?? '', {onError})
  const queue = createQueue<unknown>({
    serializer: JSON.stringify,
    request,
    persistStorage: store,
    interval: TICK,
    logPrefix: 'test',
    getCallbacks: () => ({onError}),
    ...options,
  })
  const batches = () => request.mock.calls.map(([items]) => items)
  return {queue, store, request, onError, batches}
}

/**
 * Options override the defaults, even with `undefined`: `interval: undefined` gives a queue
 * without ticks.
 */
function started(options?: Partial<QueueOptions<unknown>>) {
  const made = makeQueue(options)
  made.queue.init()
  return made
}

test('sends items once, enriched, at the next tick', async () => {
  const {queue, batches, store} = started()
  queue.registerItem([
    {
      item: {a: {kept: '\'ё"\n', list: [1, 2]}},
      // Lists merge by index, so [9] over [1, 2] gives [9, 2], and `undefined` does not replace a
      // stored value. The rejected enrichment below costs nothing: its item goes out as stored.
      onSaved: async () => ({a: {kept: undefined, list: [9], added: true}}),
    },
    {item: {b: 1}, onSaved: () => Promise.reject(new Error('no'))},
  ])
  await settle()
  expect(batches()).toEqual([])

  // The second tick would show a batch that was sent twice.
  await tick()
  await tick()
  expect(batches()).toEqual([[{a: {kept: '\'ё"\n', list: [9, 2], added: true}}, {b: 1}]])
  expect(await store.selectReadyLogItems(10)).toEqual([])
  expect(queue.finishSent.getState()).toBe(true)
})

// The clock stands still between the two saves, while each of the 1200 rows takes a millisecond of
// its own. The store's `nextTs` puts item 1200 behind them all; by the clock alone it would share
// the time of item 0.
test('keeps the order of many items over saves, pages and deletes', async () => {
  const {queue, batches, store} = started()
  queue.registerItem(entries(...numbers(0, 1200)))
  await settle()
  queue.registerItem(entries(1200))
  await tick()
  expect(batches()).toEqual([numbers(0, 1201)])
  expect(await store.selectReadyLogItems(10)).toEqual([])
})

// The limit is 10 bytes, quotes and commas included, the outer brackets not. 'яя' takes 6, the
// comma 1 and 'b' 3, which is exactly 10. In the second case 'aaa' (5) and 'c' (3) would fit
// together, but 'bbbb' between them ends the batch. Nine letters take 11 bytes and can never fit;
// eight take 10 and fill a batch alone.
test.each([
  ['a batch is counted in bytes, with separators', ['яя', 'b', 'c'], [['яя', 'b'], ['c']]],
  ['no later item fills the gap', ['aaa', 'bbbb', 'c'], [['aaa'], ['bbbb', 'c']]],
  ['an item larger than a batch is dropped', ['a', 'bbbbbbbbb', 'c'], [['a', 'c']]],
  ['an item as large as a batch goes alone', ['aaaaaaaa', 'b'], [['aaaaaaaa'], ['b']]],
])('%s', async (_, items, expected) => {
  const {queue, batches} = started({batchSize: 10})
  queue.registerItem(entries(...items))
  // A tick sends at most one batch, so the two expected batches need ticks of their own.
  await jest.advanceTimersByTimeAsync(4 * TICK)
  expect(batches()).toEqual(expected)
})

// `String` stores the text as it is, so '{broken' can't be parsed when the batch is gathered. Its
// row must go as well, or it would be read again at every send.
test('deletes an unreadable row together with its neighbours', async () => {
  const {queue, batches, store} = started({serializer: String})
  queue.registerItem(entries(1, '{broken', 2))
  await tick()
  expect(batches()).toEqual([[1, 2]])
  expect(await store.selectReadyLogItems(10)).toEqual([])
})

// Ten minutes hold 600 ticks. A refusal that is final for the batch deletes its rows after one
// request; 403 and 503 keep them, and the growing pauses hold the count to 20 or fewer.
test.each([
  [204, 1, 1],
  [400, 1, 1],
  [413, 1, 1],
  [422, 1, 1],
  // Until it is taken, but after ever longer pauses.
  [403, 3, 20],
  [503, 3, 20],
])('a batch answered %i goes out %i to %i times in ten minutes', async (status, least, most) => {
  const post = jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response(null, {status}))
  const {queue, onError} = started({request: items => logSender('http://logs', items, JSON.stringify)})
  queue.registerItem(entries(1, 2))
  await jest.advanceTimersByTimeAsync(600_000)
  const sent = post.mock.calls.map(([, init]) => init?.body)
  // Each repeat carries the same whole batch.
  expect(sent).toEqual(Array(sent.length).fill('[1,2]'))
  expect(sent.length).toBeGreaterThanOrEqual(least)
  expect(sent.length).toBeLessThanOrEqual(most)
  expect(onError).toHaveBeenCalledTimes(status === 204 ? 0 : sent.length)
})

test('a request that hangs is given up, and holds back other sends only until then', async () => {
  const post = jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(
      (_, init) =>
        new Promise((_, reject) =>
          init?.signal?.addEventListener('abort', () => reject(init.signal?.reason)),
        ),
    )
  const {queue} = started({request: items => logSender('http://logs', items, JSON.stringify)})
  queue.registerItem(entries(1))
  await jest.advanceTimersByTimeAsync(20 * TICK)
  // Even a forced send starts no second request while the first is open. After 40 seconds the
  // first has been aborted and a later tick has sent the batch again.
  queue.sendItemsForce()
  await settle()
  expect(post).toHaveBeenCalledTimes(1)
  await jest.advanceTimersByTimeAsync(20 * TICK)
  expect(post).toHaveBeenCalledTimes(2)
})

test('the next run sends what was stored but never enriched, before what waited for its start', async () => {
  const first = started()
  // This enrichment never ends, so the row is stored but not made ready, and the first queue has
  // nothing to send.
  first.queue.registerItem({item: {old: true}, onSaved: () => new Promise(() => {})})
  await tick()
  first.queue.destroy()

  const second = makeQueue()
  second.queue.registerItem({item: {old: false}, onSaved: () => ({enriched: true})})
  expect(printed.warn).toHaveBeenCalledWith('[test] Queue is not inited.')
  // `init` first makes the old rows ready and then resumes the waiting save, which puts the old
  // item in front.
  second.queue.init()
  await tick()
  expect(first.batches()).toEqual([])
  expect(second.batches()).toEqual([[{old: true}, {old: false, enriched: true}]])
})

test('work that comes during another write is done when that write ends', async () => {
  // Without an interval no tick can pick up waiting work, so only the end of the other write can.
  const {queue, store, batches} = started({interval: undefined})
  const enrichment = createManageablePromise<object>()
  const deletion = createManageablePromise()
  queue.registerItem({item: {slow: true}, onSaved: () => enrichment.promise})
  await settle()
  // Holds one deletion open; later ones reach the real store again.
  jest.spyOn(store, 'deleteLogItems').mockReturnValueOnce(deletion.promise)
  void queue.removeItemsFx(['any'])
  await settle()

  enrichment.res({})
  queue.registerItem({item: {late: true}})
  await settle()
  // Both the enrichment and the new item are waiting now, behind the deletion.
  expect(queue.canRegisterItem.getState()).toBe(false)
  deletion.res()
  await settle()
  expect(queue.saveInProgress.getState()).toBe(false)

  queue.sendItemsForce()
  await settle()
  expect(batches()).toEqual([[{slow: true}, {late: true}]])
})

test.each(['INSERT', 'UPDATE', 'DELETE'])(
  'a failed %s is tried again at a tick, and costs no item and no copy',
  async kind => {
    const {queue, batches, store} = started()
    // The table must exist before a trigger can be put on it.
    await settle()
    const database = await sqlite.open(expect.getState().currentTestName ?? '')
    await database.exec(`CREATE TRIGGER fault BEFORE ${kind} ON logs BEGIN SELECT RAISE(ABORT, 'full'); END`)
    queue.registerItem(entries(1, 2))
    await tick()
    await tick()
    expect(queue.saveInProgress.getState()).toBe(false)

    await database.exec('DROP TRIGGER fault')
    await tick()
    await tick()
    // One batch for every kind of fault. When DELETE fails, the batch has already been accepted,
    // and its remembered ids keep the rows out of later batches until they are deleted.
    expect(batches()).toEqual([[1, 2]])
    expect(await store.selectReadyLogItems(10)).toEqual([])
  },
)

test('without a database the newest thousand wait for it, and no registration knocks again', async () => {
  const open = jest.spyOn(sqlite, 'open').mockRejectedValue(new Error('held by another tab'))
  const {queue, batches, onError} = started()
  const saves = {done: jest.fn(), failed: jest.fn()}
  queue.__internal.saveItemsFx.onDone(saves.done)
  queue.__internal.saveItemsFx.onFail(saves.failed)
  // Eleven pauses, at items 0, 100 and so on to 1000, give a save the chance to run. Only the
  // first leads to a failed one; the later registrations just add to what waits.
  for (const item of numbers(0, 1100)) {
    queue.registerItem({item})
    if (item % 100 === 0) await settle()
  }
  expect(saves.failed).toHaveBeenCalledTimes(1)
  await tick()
  expect(onError).toHaveBeenCalledWith(new Error('held by another tab'))

  open.mockRestore()
  await tick()
  await tick()
  // Of 1100 items the oldest hundred are dropped, which leaves 100 to 1099.
  expect(batches()).toEqual([numbers(100, 1100)])
  expect(saves.done.mock.calls[0][0][0]).toEqual({item: 100, key: expect.any(String)})
})

test('a stopped queue sends only when it is forced to', async () => {
  const {queue, batches} = started()
  queue.registerItem(entries(1))
  await settle()
  queue.destroy()
  queue.registerItem(entries(2))
  await tick()
  expect(batches()).toEqual([])
  // Item 1 was stored before the stop and can be sent. Item 2 came after it and is only in memory,
  // so it is not in the batch.
  queue.sendItemsForce()
  await settle()
  expect(batches()).toEqual([[1]])
})
