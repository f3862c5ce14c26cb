/*
 * Checks on a fake clock when `retry` runs its task and what it resolves to.
 */
import {retry} from './retry'

beforeEach(() => jest.useFakeTimers({now: 0}))
afterEach(() => jest.useRealTimers())

// The pauses are 10000 / 4, 10000 / 2 and 10000 / 1 ms, so the runs fall at 0, 2500 and 7500, and
// giving up comes at 17500.
test.each([
  {failures: 1, options: {}, runs: [0, 2500], end: 2500, result: {isDone: true}},
  {failures: 9, options: {}, runs: [0, 2500, 7500], end: 17_500, result: {}},
  {failures: 0, options: {attempts: 0}, runs: [], end: 0, result: {}},
])('$failures failures with $options: runs at $runs', async ({failures, options, runs, end, result}) => {
  const times: number[] = []
  const outcome = retry(async () => {
    // `push` returns the new length, which is the number of this run.
    if (times.push(Date.now()) <= failures) throw new Error('lost')
    return {isDone: true}
  }, options)
  await jest.runAllTimersAsync()
  expect([times, Date.now(), await outcome]).toEqual([runs, end, result])
})
