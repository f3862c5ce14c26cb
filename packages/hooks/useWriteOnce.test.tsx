/*
 * Takes the hook through a write that the test itself ends, and checks which presses reach `write`
 * and when the flag falls.
 */
import {act, renderHook} from '@testing-library/react'
import {useWriteOnce} from './useWriteOnce'

test('presses do nothing while a write is under way, also in the same frame, and work again after it', async () => {
  let end = () => {}
  const write = jest.fn((_text: string) => new Promise<void>(resolve => (end = resolve)))
  const {result} = renderHook(() => useWriteOnce(write))
  const [press] = result.current

  // Both presses share one `act`, so no render comes between them: `isWriting` is still false for
  // the second, and only the ref can stop it.
  act(() => {
    press('first')
    press('same frame')
  })
  act(() => press('later'))
  expect(result.current[1]).toBe(true)

  await act(async () => end())
  expect(result.current[1]).toBe(false)
  act(() => press('next'))
  expect(write.mock.calls).toEqual([['first'], ['next']])
})
