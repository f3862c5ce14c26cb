/*
 * Checks the hooks that wait, on a fake clock moved by hand. Expectations sit on both sides of a
 * limit, such as 99 ms and then 1 ms more, so a delay that is too short fails as well as one that
 * is too long. `renderCopy` and `renderQueue` wrap a hook so that their tests read as steps of a
 * user and a clock.
 */
import {act, renderHook} from '@testing-library/react'
import {
  useDebounce,
  useDebouncedCallback,
  useDeferredTrue,
  useDesyncedState,
  useQueue,
  useThrottledCallback,
} from './index'

/**
 * The async form lets promises settle between timers, and `act` applies the state updates before
 * the next expectation.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('a debounced value waits for a pause', async () => {
  const {result, rerender} = renderHook(text => useDebounce(text, 100), {initialProps: 'a'})
  rerender('ab')
  await pass(99)
  rerender('abc')
  await pass(99)
  // 198 ms after the first change, but only 99 after the last: each change starts the delay anew.
  expect(result.current).toBe('a')
  await pass(1)
  expect(result.current).toBe('abc')
})

test('a debounced callback runs for the last call, unless that is cancelled or the component is gone', async () => {
  const search = jest.fn()
  const {result, unmount} = renderHook(() => useDebouncedCallback(search, 100, []))
  const cancelFirst = result.current('first')
  result.current('last')
  // Cancels only the timer of its own call, which the second call has already replaced, so 'last'
  // still runs.
  cancelFirst()
  await pass(100)
  result.current('cancelled')()
  await pass(100)
  result.current('unmounted')
  unmount()
  await pass(100)
  expect(search.mock.calls).toEqual([['last']])
})

test('a throttled callback drops the calls within its delay for good', async () => {
  const press = jest.fn()
  const {result} = renderHook(() => useThrottledCallback(press, 100, []))
  result.current(1)
  await pass(99)
  result.current(2)
  await pass(1)
  result.current(3)
  // The call at 99 ms is not made up for later; the one at 100 ms runs at once.
  expect(press.mock.calls).toEqual([[1], [3]])
})

test('true is deferred anew each time, false is not', async () => {
  const {result, rerender} = renderHook(value => useDeferredTrue(value, {ms: 300}), {initialProps: true})
  await pass(200)
  rerender(false)
  rerender(true)
  await pass(200)
  // True for 400 ms in all, but only 200 since the break, and the 300 count from there.
  expect(result.current).toBe(false)
  await pass(100)
  expect(result.current).toBe(true)
  rerender(false)
  expect(result.current).toBe(false)
})

test('a delay that was skipped for a time holds again afterwards, and ends', async () => {
  const {result, rerender} = renderHook(skipDeferred => useDeferredTrue(true, {ms: 300, skipDeferred}), {
    initialProps: true,
  })
  expect(result.current).toBe(true)
  rerender(false)
  expect(result.current).toBe(false)
  await pass(300)
  expect(result.current).toBe(true)
})

describe('useDesyncedState', () => {
  function renderCopy(save: () => Promise<unknown>) {
    const {result, rerender} = renderHook(outer => useDesyncedState(outer, save), {initialProps: 'old'})
    async function change(value: string) {
      result.current[1](value)
      // As long as the hook's own delay, so saving has just begun when this returns.
      await pass(100)
    }
    return {shown: () => result.current[0], change, setOuter: rerender}
  }
  // Answers 50 ms after the save began, which leaves time to look at the change while it is still
  // unconfirmed.
  const later = (answer: () => unknown) => () => new Promise(resolve => setTimeout(resolve, 50)).then(answer)

  test.each([
    ['answers with errors', () => ({errors: []})],
    ['fails', () => Promise.reject(new Error('offline'))],
  ])('takes a change back when saving %s', async (_name, answer) => {
    const copy = renderCopy(later(answer))
    await copy.change('new')
    expect(copy.shown()).toBe('new')
    await pass(50)
    expect(copy.shown()).toBe('old')
  })

  test('follows the outer value only after a save, and never in place of a newer change', async () => {
    const copy = renderCopy(later(() => ({})))
    copy.setOuter('changed elsewhere')
    expect(copy.shown()).toBe('old')
    await copy.change('new')
    // 'new' is confirmed at 150 ms, while this change still waits for its delay until 200. The
    // hook must forget that confirmation then, or it would show 'changed elsewhere' in place of
    // 'newer'.
    await copy.change('newer')
    expect(copy.shown()).toBe('newer')
    await pass(50)
    copy.setOuter('Newer')
    expect(copy.shown()).toBe('Newer')
  })
})

describe('useQueue', () => {
  function renderQueue(letters: string, options?: Partial<Parameters<typeof useQueue<string>>[0]>) {
    const {result, rerender, unmount} = renderHook(
      items => useQueue({items, compareFunc: item => item, ...options}),
      {initialProps: [...letters]},
    )
    return {
      shown: () => result.current.queue.join(''),
      setItems: (next: string) => rerender([...next]),
      unmount,
    }
  }

  test('reveals a step at once and one each interval, then rests', async () => {
    const queue = renderQueue('abcde', {steps: [2]})
    expect(queue.shown()).toBe('ab')
    await pass(500)
    expect(queue.shown()).toBe('abcd')
    await pass(500)
    expect(queue.shown()).toBe('abcde')
    // No timer may go on once the list is shown whole.
    expect(jest.getTimerCount()).toBe(0)
  })

  test.each([
    [false, 'xb', 'xby'],
    [true, 'bx', 'bxy'],
  ])(
    'with saveOrder %s later items wait out the interval and come as %s, %s',
    async (saveOrder, next, last) => {
      const queue = renderQueue('ab', {skipInitial: true, saveOrder})
      await pass(200)
      queue.setItems('xby')
      // 499 ms since the first render: the interval runs from there, not from the new list.
      await pass(299)
      expect(queue.shown()).toBe('ab')
      await pass(1)
      // One new item comes per interval, and 'a' leaves with the first. Without `saveOrder` x
      // takes its place in the new list, before b; with it b stays first and x goes behind.
      expect(queue.shown()).toBe(next)
      await pass(500)
      expect(queue.shown()).toBe(last)
    },
  )

  test('does not hide again what it has shown whole', async () => {
    const queue = renderQueue('ab', {skipInitial: true})
    queue.setItems('cd')
    queue.setItems('cde')
    // No time has passed, so neither the replaced list nor the added 'e' may wait for an interval.
    expect(queue.shown()).toBe('cde')
  })

  test('shows everything when it is off, and leaves no timer behind', () => {
    expect(renderQueue('abc', {enabled: false}).shown()).toBe('abc')
    renderQueue('abc').unmount()
    // Covers both queues: the one that is off, still mounted, must start no timer, and the other
    // must clear its own on unmount.
    expect(jest.getTimerCount()).toBe(0)
  })
})
