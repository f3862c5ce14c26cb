/*
 * Runs `retry` on a fake clock that starts at 0, so each attempt's `Date.now()` is the delay since
 * the first call.
 */
import {type RetryConfig, retry, retryOnNetworkErrorDefaultConfig} from './retry'

const OFFLINE = 'Network request failed'

beforeEach(() => jest.useFakeTimers({now: 0}))
afterEach(() => jest.useRealTimers())

// Limits and delays are truncated: 1.9 and 20.9 give one retry after 20 ms, so the second failure,
// "b", is the outcome.
test.each<[string, RetryConfig, string[], number[], string]>([
  [
    'gives up after three retries',
    retryOnNetworkErrorDefaultConfig,
    Array(9).fill(OFFLINE),
    [0, 2000, 4000, 6000],
    OFFLINE,
  ],
  ['gives the result of a retry', retryOnNetworkErrorDefaultConfig, [OFFLINE], [0, 2000], 'done'],
  ['stops at another failure', retryOnNetworkErrorDefaultConfig, [OFFLINE, 'Bad'], [0, 2000], 'Bad'],
  ['retries anything without a list', {retryLimit: 1.9, retryDelay: 20.9}, ['a', 'b', 'c'], [0, 20], 'b'],
  ['makes no retry without a limit', {}, ['a'], [0], 'a'],
])('%s', async (_what, config, failures, times, outcome) => {
  const attempts: number[] = []
  const work = async () => {
    // `push` returns the new length, so the first attempt reads index 0; past the list's end there
    // is no failure and the work succeeds.
    const failure = failures[attempts.push(Date.now()) - 1]
    if (failure) throw new Error(failure)
    return 'done'
  }

  const result = retry(work, config)().catch(error => error.message)
  await jest.runAllTimersAsync()

  expect([attempts, await result]).toEqual([times, outcome])
})

test('a returned error is a failure, and a wrapper that has spent its retries gets no more', async () => {
  const logger = {warn: jest.fn(), error: jest.fn()}
  const work = jest.fn(() => new Error('Bad'))
  const wrapper = retry(work, {retryLimit: 2, logger})

  await expect(wrapper()).rejects.toThrow('Bad')
  await expect(wrapper()).rejects.toThrow('Bad')

  // The first call makes three attempts and the second only one: four runs, four warnings, two
  // errors.
  expect([work, logger.warn, logger.error].map(({mock}) => mock.calls.length)).toEqual([4, 4, 2])
})
