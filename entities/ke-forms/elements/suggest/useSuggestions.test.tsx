/*
 * Runs the hook on fake timers, with answers that the tests control. One test settles two loads in
 * reverse order, the other makes a load succeed, fail and succeed again.
 */
import {act, renderHook} from '@testing-library/react'
import {useSuggestions} from './useSuggestions'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('only a text that has stood still is asked for, and a late answer to an older one is dropped', async () => {
  // Keeps each query's `resolve`, so the test decides which answer comes first.
  const answers = new Map<string, (items: string[]) => void>()
  const {result, rerender} = renderHook(
    query => useSuggestions(query, 500, () => new Promise<string[]>(resolve => answers.set(query, resolve))),
    {initialProps: 'Т'},
  )
  // 'Т' is replaced before its 500 ms have passed, so it is never asked for.
  for (const query of ['Тв', 'Тверь']) {
    rerender(query)
    act(() => jest.advanceTimersByTime(500))
  }
  expect([...answers.keys()]).toEqual(['Тв', 'Тверь'])

  await act(async () => answers.get('Тверь')?.(['Тверь']))
  await act(async () => answers.get('Тв')?.(['Тверская улица']))
  expect(result.current).toEqual({suggestions: ['Тверь'], isLoading: false})
})

test('a load that has failed can be made again, and keeps the suggestions until then', async () => {
  // Fails unless told otherwise: the first load answers, the second gives undefined.
  const ask = jest.fn<Promise<string[] | undefined>, []>(async () => undefined)
  ask.mockResolvedValueOnce(['Тверь'])
  const {result, rerender} = renderHook(query => useSuggestions(query, 500, ask), {initialProps: 'Тв'})
  const settle = () => act(() => jest.advanceTimersByTimeAsync(500))
  await settle()
  rerender('Твер')
  await settle()
  expect(result.current).toMatchObject({suggestions: ['Тверь'], reload: expect.any(Function)})

  // An empty list is an answer and not a failure, so it replaces 'Тверь' and takes `reload` away.
  ask.mockResolvedValueOnce([])
  act(() => result.current.reload?.())
  await settle()
  expect(result.current).toMatchObject({suggestions: [], reload: undefined})
})
