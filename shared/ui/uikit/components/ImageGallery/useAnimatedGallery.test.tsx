/*
 * Drives the hook with releases alone and lets the timers run, to check which photo it ends at and
 * which ones it reports to the host.
 */
import {act, renderHook} from '@testing-library/react'
import {useAnimatedGallery} from './useAnimatedGallery'

/**
 * Longer than the slide of 200 ms.
 */
const settle = () => act(() => jest.advanceTimersByTimeAsync(300))

test('the photo stays when the host draws again, and gives way when the list gets shorter', async () => {
  jest.useFakeTimers()
  const selected: number[] = []
  const {result, rerender} = renderHook(
    len =>
      useAnimatedGallery({
        len,
        initialIndex: 3,
        screenWidth: 400,
        // A new function on each render, which must not send the strip back to photo 3.
        onSelectPhoto: index => selected.push(index),
      }),
    {initialProps: 5},
  )
  await settle()
  result.current.handleTouchEnd(-1)
  await settle()

  rerender(5)
  await settle()
  expect(result.current.currentIndex).toBe(4)

  // The last index becomes 1, then 0: an empty list does not lead to -1.
  for (const len of [2, 0]) {
    rerender(len)
    await settle()
  }
  expect(selected).toEqual([3, 4, 1, 0])
})

test('a second swipe counts even before the photo of the first one is drawn', async () => {
  jest.useFakeTimers()
  const {result} = renderHook(() => useAnimatedGallery({len: 5, screenWidth: 400}))
  await settle()
  const {handleTouchEnd} = result.current
  // Each step starts from the photo placed last: 1, 2, 3, then back to 2.
  for (const velocity of [-1, -1, -1, 1]) handleTouchEnd(velocity)
  await settle()
  expect(result.current.currentIndex).toBe(2)
})
