/*
 * Drives the suggest hook through typing, cancelling and failing loads, with fake timers for the
 * pause. The first test holds each answer back until it is asked for, so answers can come out of
 * order. In the second the loads settle by themselves, and chosen ones are made to fail.
 */
import {act, renderHook} from '@testing-library/react'
import type {SuggestItem} from '~/entities/suggest'
import {SEARCH_THROTTLE_TIMEOUT, useSuggestList} from './useSuggestList'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('a pause in typing loads once, a late answer is dropped, and a cancel drops the waiting search', async () => {
  const answers = new Map<string, (items: SuggestItem[]) => void>()
  const loadData = jest.fn((term: string) => new Promise<SuggestItem[]>(answer => answers.set(term, answer)))
  const {result} = renderHook(() => useSuggestList({loadData}))
  const pause = () => act(() => jest.advanceTimersByTime(SEARCH_THROTTLE_TIMEOUT))
  const answer = (term: string) => act(async () => answers.get(term)?.([{code: term, name: term}]))

  // Three changes within one pause end in a single load, for the last text.
  for (const text of ['м', 'ма', 'мат']) result.current.onSearchLineChanged(text)
  pause()
  await answer('мат')
  // The load from the mount answers last, but it is older than the one for the typed term and must
  // not replace its items.
  await answer('')
  expect(result.current.list.items).toMatchObject([{code: 'мат'}])

  result.current.onSearchLineChanged('физ')
  act(result.current.onSearchCancelled)
  pause()
  // These are the mount, the typed term and the cancel. The text typed before the cancel is not
  // loaded, though a full pause has passed.
  expect(loadData.mock.calls.flat()).toEqual(['', 'мат', ''])
})

test('a failed load can be made again, and leaves what the list shows', async () => {
  const loadData = jest.fn(async (term: string) => [{code: term, name: term}])
  const noNetwork = new Error('Network request failed')
  loadData.mockRejectedValueOnce(noNetwork)
  const {result} = renderHook(() => useSuggestList({loadData}))
  // An empty async act lets the failed load of the mount settle, so that reload is there to call.
  await act(async () => {})
  await act(async () => result.current.reload?.())
  expect(result.current).toMatchObject({list: {items: [{code: ''}]}, reload: undefined})

  loadData.mockRejectedValueOnce(noNetwork)
  await act(async () => result.current.onSearchCancelled())
  expect(result.current).toMatchObject({list: {items: [{code: ''}]}, reload: expect.any(Function)})
})
