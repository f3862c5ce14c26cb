/*
 * Checks the hooks that depend on renders rather than on time: when effects run, what stays
 * identical between renders, and how selections are compared. Hooks are rendered without a screen,
 * and a rerender passes new props to the same instance, so its refs and state carry over.
 */
import {act, renderHook} from '@testing-library/react'
import {
  equalizeFields,
  moreThanPrevious,
  useConditionalEffectOnce,
  useIsFirstRender,
  useMergeState,
  useMount,
  usePersistCallback,
  usePrevious,
  useResetValueOnDefaultChange,
  useSelectFields,
  useUpdateEffect,
} from './index'

test('each effect runs at its own renders', () => {
  const trail: string[] = []
  const {rerender, unmount} = renderHook(
    count => {
      const previous = usePrevious(count)
      trail.push(`render ${count} after ${useIsFirstRender() ? 'none' : previous}`)
      // The clean-up closes over the first render's count, hence 'mounted with 0' at the very end
      // although the last count is 2.
      useMount(() => () => void trail.push(`mounted with ${count}`))
      // `void` matters: `push` gives a number, and React would take what the effect returns for
      // its clean-up.
      useUpdateEffect(() => void trail.push('update'), [count])
      // The callback is a new function at each render, so the effect runs again for the second 1
      // and for 2; only the ref inside the hook keeps 'positive' to one entry.
      useConditionalEffectOnce(() => trail.push('positive'), count > 0)
      useResetValueOnDefaultChange(value => trail.push(`reset to ${value}`), count)
    },
    {initialProps: 0},
  )
  for (const count of [1, 1, 2]) rerender(count)
  unmount()
  expect(trail).toEqual([
    'render 0 after none',
    ...['render 1 after 0', 'update', 'positive', 'reset to 1'],
    'render 1 after 1',
    ...['render 2 after 1', 'update', 'reset to 2'],
    'mounted with 0',
  ])
})

test('a persistent callback stays the same and sees the latest render', () => {
  const {result, rerender} = renderHook(base => usePersistCallback((n: number) => base + n), {
    initialProps: 10,
  })
  const first = result.current
  rerender(20)
  expect(result.current).toBe(first)
  // 20 + 1: the function kept from the first render reads the newest base. A plain closure would
  // give 11.
  expect(first(1)).toBe(21)
})

test('patches are laid over the state in turn', () => {
  const {result} = renderHook(() => useMergeState({a: 1, b: 1}))
  const [, merge] = result.current
  act(() => {
    merge({a: 2})
    merge(null)
    // Gets the state with the earlier patches already applied: a is 2 by now, so b becomes 3. The
    // null before it changes nothing.
    merge(({a}) => ({b: a + 1}))
  })
  expect(result.current[0]).toEqual({a: 2, b: 3})
})

test('selections outlive changes of other fields, and the list follows its items', () => {
  // `loadedAt` differs in each object, so the items are never equal as a whole, only in the
  // selected title.
  const order = (id: number, title: string) => ({id, title, loadedAt: Math.random()})
  const {result, rerender} = renderHook(
    items => useSelectFields({items, fields: ['title'], getKey: item => item.id}),
    {initialProps: [order(1, 'Английский'), order(2, 'Физика')]},
  )
  const first = result.current
  rerender([order(1, 'Английский'), order(2, 'Физика')])
  expect(result.current).toBe(first)

  rerender([order(3, 'Химия'), order(1, 'Английский'), order(2, 'Астрономия')])
  expect(result.current).toEqual([{title: 'Химия'}, {title: 'Английский'}, {title: 'Астрономия'}])
  // Order 1 moved from index 0 to 1 and keeps its selection object, because selections are matched
  // by key and not by position.
  expect(result.current[1]).toBe(first[0])

  rerender([order(1, 'Английский')])
  expect(result.current).toEqual([{title: 'Английский'}])
})

test.each([
  [5, 3, false],
  [3, 5, true],
  [null, 7, true],
  [7, null, false],
  [undefined, null, false],
  [undefined, 7, true],
])('a counter of %j after %j counts as unchanged: %s', (next, previous, expected) => {
  // True means that the change is ignored: a fall from 5 to 3 or to nothing is, a rise from 3 to 5
  // or a first number is not.
  expect(moreThanPrevious<{count: unknown}>(['count'])({count: next}, {count: previous})).toBe(expected)
})

test('nothing equals an absent selection, unless no field is compared', () => {
  // Both sides would read `a` as undefined, yet an absent selection must not pass for an equal
  // one.
  expect(equalizeFields<{a?: number}>([item => item.a])({}, undefined)).toBe(false)
  expect(equalizeFields([])({}, undefined)).toBe(true)
})
