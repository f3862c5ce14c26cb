import {act, renderHook} from '@testing-library/react'
import {useSuggestions} from './useSuggestions'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('only a text that has stood still is asked for, and a late answer to an older one is dropped', async () => {
  const answers = new Map<string, (items: string[]) => void>()
  const {result, rerender} = renderHook(
    query => useSuggestions(query, 500, () => new Promise<string[]>(resolve => answers.set(query, resolve))),
    {initialProps: 'Т'},
  )
  for (const query of ['Тв', 'Тверь']) {
    rerender(query)
    act(() => jest.advanceTimersByTime(500))
  }
  expect([...answers.keys()]).toEqual(['Тв', 'Тверь'])

  await act(async () => answers.get('Тверь')?.(['Тверь']))
  await act(async () => answers.get('Тв')?.(['Тверская улица']))
  expect(result.current).toEqual({suggestions: ['Тверь'], isLoading: false})
})
