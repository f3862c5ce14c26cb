/*
 * Drives the two scroll hooks with made-up layout and scroll events and checks the exact offsets
 * at which their answers flip. The fake views answer measureLayout at once from a place that a
 * test can change.
 */
import {act, renderHook} from '@testing-library/react'
import {Animated, type LayoutChangeEvent, type View} from 'react-native'
import {type ScrollEvent, useIsActionsFixed, useIsFirstScrollViewElementVisible} from './layoutHooks'

/**
 * Holds just the field that the hooks read, hence the cast.
 */
const scrollTo = (y: number) => ({nativeEvent: {contentOffset: {y}}}) as ScrollEvent
const layout = (y: number, height: number) => ({nativeEvent: {layout: {y, height}}}) as LayoutChangeEvent

/** A view that lies at `place` in the scrolled content. */
const viewAt = (place: {top: number; height: number}) =>
  ({measureLayout: (_content, done) => done(0, place.top, 0, place.height)}) as View

const content = {current: viewAt({top: 0, height: 2000})}

test('the title counts as scrolled away by where it lies now, also after other orders have pushed it down', () => {
  const {result} = renderHook(() => useIsFirstScrollViewElementVisible(content))
  function stateAt(offset: number) {
    act(() => result.current.onScroll(scrollTo(offset)))
    return {isVisible: result.current.isElementVisible, isTouched: result.current.isElementTouchedByNavBar}
  }
  // The title lies 32 down the content but 24 down its parent, so the parent starts at 32 - 24 = 8
  // and is touched from there. The title's end is at 32 + 28 = 60, the first offset at which it is
  // gone.
  const place = {top: 32, height: 28}
  result.current.onElementLayoutChange(layout(24, 28), viewAt(place))
  expect(stateAt(7)).toEqual({isVisible: true, isTouched: false})
  expect(stateAt(59)).toEqual({isVisible: true, isTouched: true})
  expect(stateAt(60)).toEqual({isVisible: false, isTouched: true})

  // Only the content reports a new layout. Measuring the same view again moves the end from 60 to
  // 332 + 28 = 360.
  place.top += 300
  result.current.onContentLayoutChange()
  expect(stateAt(359).isVisible).toBe(true)
  expect(stateAt(360).isVisible).toBe(false)
})

test('buttons are fixed until their own place has been scrolled into sight', () => {
  const fixed = new Animated.Value(1)
  const {result} = renderHook(() => useIsActionsFixed(800, content, fixed))
  // The buttons end at 900 + 100 = 1000 and the container is 800 high, so they are in full sight
  // from offset 200.
  const actions = {current: viewAt({top: 900, height: 100})}
  // Measuring evaluates at once with the last known offset, here 0, so no scroll is needed for the
  // first answer.
  act(() => result.current.onScrollableActionsLayoutChange(layout(0, 100), actions))
  expect(result.current.isFooterFixed).toBe(true)

  // 199 + 800 = 999 is still short of 1000. One step further the two are equal, which no longer
  // counts as fixed.
  act(() => result.current.onScroll(scrollTo(199)))
  expect(result.current.isFooterFixed).toBe(true)
  act(() => result.current.onScroll(scrollTo(200)))
  expect(result.current.isFooterFixed).toBe(false)
})
