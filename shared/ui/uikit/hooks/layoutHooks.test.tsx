/*
 * Checks the hooks that deal with a mounted element: fitting its font, sharing its reference,
 * focusing it and measuring it. Layout reports are made up and passed to the handlers directly, as
 * nothing is really laid out here.
 */
import {act, renderHook} from '@testing-library/react'
import {createRef} from 'react'
import type {LayoutChangeEvent} from 'react-native'
import {adaptFontSizePredefinedConfigForHeadingL as headingL} from './adaptFontSizeConfigs'
import {useAdaptedFontSize} from './useAdaptedFontSize'
import {useCombinedRef} from './useCombinedRef'
import {useDelayedAutofocus} from './useDelayedAutofocus'
import {useElementLayout} from './useElementLayout'

// A phrase shrinks from 3 lines, a lone word from 2. In the second row the 3 picks HeadingM and
// locks it, so the later 1 can't restore HeadingL. In the fourth no entry fits 0 lines, which
// locks too, and the 2 is ignored.
it.each([
  ['два слова', [2], 'HeadingL', headingL],
  ['два слова', [2, 3, 1], 'HeadingM', headingL],
  ['слово', [2], 'HeadingM', headingL],
  ['слово', [0, 2], 'HeadingL', headingL],
  ['слово', [2], 'HeadingL', {...headingL, configForTextWithoutSpaces: undefined}],
  ['слово', [3], 'HeadingM', {...headingL, configForTextWithoutSpaces: undefined}],
])('a heading "%s" laid out on %j lines ends in %s', (text, reports, font, config) => {
  const {result} = renderHook(() => useAdaptedFontSize(config))
  // A separate `act` for each report lets the hook draw again before the next one arrives.
  for (const lines of reports) act(() => result.current.adaptSize(text, lines))
  expect(result.current.font).toBe(font)
})

it('gives an element to every reference, through a setter that outlives a drawing', () => {
  const [record, callback] = [createRef<string>(), jest.fn()]
  const {result, rerender} = renderHook(() => useCombinedRef(record, undefined, callback))
  const [own, set] = result.current
  rerender()
  // The references are the callback's dependencies, and none of them changed between the drawings.
  expect(result.current[1]).toBe(set)
  set('field')
  expect([own.current, record.current, callback.mock.calls]).toEqual(['field', 'field', [['field']]])
})

it.each([
  [99, 0],
  [100, 1],
])('a field that is gone after %i ms was focused %i times', (ms, times) => {
  jest.useFakeTimers()
  const ref = {current: {focus: jest.fn()}}
  const {unmount} = renderHook(() => useDelayedAutofocus(ref))
  jest.advanceTimersByTime(ms)
  unmount()
  // Gives a timer that outlived the unmount the time to fire and be counted.
  jest.advanceTimersByTime(100)
  expect(ref.current.focus).toHaveBeenCalledTimes(times)
})

it('keeps the last length of a side that is reported as 0', () => {
  const onLayoutWorklet = jest.fn()
  const {result} = renderHook(() => useElementLayout({onLayoutWorklet}))
  for (const layout of [
    {width: 50, height: 20},
    {width: 100, height: 0},
  ]) {
    result.current.layoutProps.onLayout({nativeEvent: {layout}} as LayoutChangeEvent)
  }
  // The second report has no height, so the 20 of the first is passed on with the new width.
  expect(onLayoutWorklet).toHaveBeenLastCalledWith(20, 100)
  expect([result.current.height.get(), result.current.width.get()]).toEqual([20, 100])
})
