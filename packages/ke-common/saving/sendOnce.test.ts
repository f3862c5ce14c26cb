import {sendOnce} from './sendOnce'

test('over a network that has gone silent, a failure is told within seconds, and what has arrived is found at the next press', async () => {
  jest.useFakeTimers()
  const send = jest.fn().mockRejectedValue(new Error('Network request failed'))
  const find = jest
    .fn()
    .mockReturnValueOnce(new Promise(() => {}))
    .mockResolvedValue('Скидка')
  const press = () => sendOnce('template', send, find).catch(() => 'failed')

  const outcome = press()
  await jest.advanceTimersByTimeAsync(10_000)
  expect(await Promise.race([outcome, 'silence'])).toBe('failed')
  expect(await press()).toBe('Скидка')
  expect(send).toHaveBeenCalledTimes(1)
})
