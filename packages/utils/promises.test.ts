/*
 * Checks the order and timing of batches and of polling on a fake clock, so that no test really
 * waits.
 */
import {batchedPromise, sleep, waitFor} from './promises'

// The clock starts at 0, so `Date.now()` reads as the time elapsed in a test.
beforeEach(() => jest.useFakeTimers({now: 0}))
afterEach(() => jest.useRealTimers())

test('a batch starts when the one before has ended, and results keep the order of the items', async () => {
  const results = batchedPromise([30, 10, 20, 5, 1], 3, async (ms, index) => {
    const startedAt = Date.now()
    await sleep(ms)
    return `${index} at ${startedAt}`
  })
  await jest.runAllTimersAsync()
  expect(await results).toEqual(['0 at 0', '1 at 0', '2 at 0', '3 at 30', '4 at 30'])
})

// Both items of the first batch have started before the failure is seen, hence two calls and not
// one.
test('no batch starts after a failure', async () => {
  const work = jest.fn(() => Promise.reject(new Error('refused')))
  await expect(batchedPromise([1, 2, 3], 2, work)).rejects.toThrow('refused')
  expect(work).toHaveBeenCalledTimes(2)
})

// The condition is checked at 0, 100, 200 and 300 ms, so it is first seen to hold at 300. With a
// limit of 200 the third check fails and the wait ends there.
test.each([
  [1000, 'at 300'],
  [200, 'waitFor timeout'],
])('waiting up to %i ms for what comes after 250 ms ends "%s"', async (limit, expected) => {
  const end = waitFor(() => Date.now() >= 250, limit, 100).then(
    () => `at ${Date.now()}`,
    error => error.message,
  )
  await jest.runAllTimersAsync()
  expect(await end).toBe(expected)
})
