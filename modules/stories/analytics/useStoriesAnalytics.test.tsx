/*
 * Checks when the row of stories is reported as shown. The hook runs against a real Redux slice
 * and Jotai's default store, and a list of steps changes focus, header and stories one at a time.
 */
import {configureStore} from '@reduxjs/toolkit'
import {act, renderHook} from '@testing-library/react'
import {recordEvents} from '@vandro/analytics/testing/recordEvents'
import {getDefaultStore} from 'jotai'
import {Provider} from 'react-redux'
import {isBoardFocusedAtom, isHeaderCollapsedAtom} from '~/entities/ke-orders-entity'
import {iasStories, setIasStoriesCount} from '../iasStories'
import {useStoriesAnalytics} from './useStoriesAnalytics'

test('the row is reported once for each visit of the board, when it has stories and the header is open', () => {
  const events = recordEvents()
  const store = configureStore({reducer: {iasStories}})
  const {set} = getDefaultStore()
  const focus = (isFocused: boolean) => () => set(isBoardFocusedAtom, isFocused)
  const collapse = (isCollapsed: boolean) => () => set(isHeaderCollapsedAtom, isCollapsed)
  renderHook(useStoriesAnalytics, {wrapper: ({children}) => <Provider store={store}>{children}</Provider>})

  // Each number is the total so far, not what the step adds. Leaving the board allows a new
  // report, but the return with a collapsed header must wait until the header opens.
  const steps = [
    [collapse(false), 0],
    [focus(true), 0],
    [() => store.dispatch(setIasStoriesCount(5)), 1],
    [collapse(true), 1],
    [collapse(false), 1],
    [focus(false), 1],
    [collapse(true), 1],
    [focus(true), 1],
    [collapse(false), 2],
  ] as const
  const reported = steps.map(([happen]) => {
    // Under act the effects have run before the events are counted.
    act(() => void happen())
    return events.paramsOf('StoryBlockShow').length
  })
  expect(reported).toEqual(steps.map(([, count]) => count))
})
