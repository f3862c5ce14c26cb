import {isTimeoutError, timeout} from './timeout'

beforeEach(() => jest.useFakeTimers())

test('what ends in time passes through and leaves no timer', async () => {
  const failure = new Error('Network request failed')
  expect(await timeout(100, Promise.resolve(7))).toBe(7)
  expect(await timeout(100, Promise.reject(failure)).catch(error => error)).toBe(failure)
  await jest.advanceTimersByTimeAsync(0)

  expect([jest.getTimerCount(), isTimeoutError(failure)]).toEqual([0, false])
})

test('what takes longer fails in a way that callers can tell', async () => {
  const outcome = timeout(100, new Promise(() => {})).catch(isTimeoutError)
  jest.advanceTimersByTime(100)

  expect(await outcome).toBe(true)
})
