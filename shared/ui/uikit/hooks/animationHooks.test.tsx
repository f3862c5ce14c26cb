/*
 * Runs three animation hooks on fake timers and reads their shared values midway and after the
 * end, so both the motion and its timing are checked.
 */
import {act, renderHook} from '@testing-library/react'
import {useSharedValue} from 'react-native-reanimated'
import {useShakeAnimation} from './useShakeAnimation'
import {useSlideAnimation} from './useSlideAnimation'
import {useSlideAppearanceAnimation} from './useSlideAppearanceAnimation'

/**
 * The timers advance inside `act`, and the async variant also lets promise callbacks run between
 * them.
 */
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds))

beforeEach(() => jest.useFakeTimers())

test('a shake moves, comes back to rest and reports its end once', async () => {
  const onComplete = jest.fn()
  const {translateX, shake} = renderHook(() => useShakeAnimation(onComplete)).result.current

  shake()
  await pass(100)
  // With the default easing, a quarter of the 400 ms brings progress to about 0.125, where the
  // shift is near -6.
  expect(translateX.value).toBeLessThan(0)
  await pass(500)
  expect(translateX.value).toBe(0)
  expect(onComplete).toHaveBeenCalledTimes(1)
})

test('a slide up reports when it has arrived', async () => {
  const onSlideUp = jest.fn()
  const {translateY, slideUp} = renderHook(() =>
    useSlideAnimation({start: 0, end: 8, defaultMoved: true, onSlideUp}),
  ).result.current
  expect(translateY.value).toBe(8)

  slideUp()
  await pass(100)
  // Half of the 200 ms has passed, so the slide is still under way.
  expect(onSlideUp).not.toHaveBeenCalled()
  await pass(200)
  expect(translateY.value).toBe(0)
  expect(onSlideUp).toHaveBeenCalledTimes(1)
})

test.each([
  ['below', 1],
  ['above', -1],
] as const)(
  'what hides %s follows its height while hidden, but not while shown',
  async (enteringPoint, sign) => {
    const {offset, slide, translateY, opacity} = renderHook(() => {
      const offset = useSharedValue(0)
      return {offset, ...useSlideAppearanceAnimation({offset, enteringPoint, initialState: 'exited'})}
    }).result.current
    const after = async (milliseconds: number) => {
      await pass(milliseconds)
      return [translateY.value, opacity.value]
    }

    offset.set(80)
    // No slide was asked for: the new height alone moved the hidden element, to 80 or -80.
    expect(await after(50)).toEqual([80 * sign, 0])
    slide({reason: 'entering'})
    expect(await after(400)).toEqual([0, 1])
    offset.set(100)
    slide({reason: 'exiting', delay: 1000})
    // The new height of 100 leaves a shown element at 0, and 900 ms is still within the delay.
    expect(await after(900)).toEqual([0, 1])
    // 1400 ms in all cover the delay of 1000 and the slide of 300.
    expect(await after(500)).toEqual([100 * sign, 0])
  },
)
