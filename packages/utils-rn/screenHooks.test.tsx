/*
 * Exercises the hooks that tie a screen to its surroundings: app state, the back button, the
 * keyboard, focus and the first layout of a text. The platform's web versions offer hands, such as
 * `appStateHand`, with which a test plays the system's part, while navigation is replaced by small
 * hand-made objects. Events that change React state are wrapped in `act`, so that the result can
 * be read right after them.
 */
import {NavigationContext} from '@react-navigation/native'
import {act, renderHook} from '@testing-library/react'
import type {ComponentProps, ReactNode} from 'react'
import {appStateHand} from '~/platform/appState/index.web'
import {back, backHand} from '~/platform/back/index.web'
import {keyboardHand} from '~/platform/keyboard/index.web'
import {useForegroundEffect, useIsAppForeground} from './appStateHooks'
import {useHardwareBackButtonAvailable} from './backButtonHooks'
import {useFocusEffect, useIsFocusedRef} from './focusHooks'
import {type NavigationCommon, NavigationCommonContext} from './NavigationCommonContext'
import {useKeyboardHeight} from './useKeyboardHeight'
import {useTruncatedText} from './useTruncatedText'

test('the return to the front is told to the latest callback', () => {
  const [before, latest] = [jest.fn(), jest.fn()]
  const {result, rerender} = renderHook(
    callback => {
      useForegroundEffect(callback)
      return useIsAppForeground()
    },
    {initialProps: before},
  )
  act(() => appStateHand.state('background'))
  expect(result.current).toBe(false)
  // The callback is swapped while the app is in the background, so a hook that held on to the one
  // from its first render would call `before`.
  rerender(latest)
  act(() => appStateHand.state('active'))
  expect(result.current).toBe(true)
  expect(before).not.toHaveBeenCalled()
  expect(latest).toHaveBeenCalledTimes(1)
})

// With focus but `isAvailable` false the press is swallowed: the screen doesn't go back, and the
// other handler doesn't hear of it either.
test.each([
  {isFocused: true, isAvailable: true, effects: ['went back']},
  {isFocused: true, isAvailable: false, effects: []},
  {isFocused: false, isAvailable: true, effects: ['passed on']},
])(
  'the back button, focused $isFocused and available $isAvailable: $effects',
  ({isFocused, isAvailable, effects}) => {
    const trail: string[] = []
    // Subscribed before the hook, to show whether a press gets past it. `push` returns the new
    // length, so this handler answers true.
    const unsubscribe = back.subscribe(() => trail.push('passed on') > 0)
    const navigation = {isFocused: () => isFocused, goBack: () => trail.push('went back')}
    renderHook(() => useHardwareBackButtonAvailable(navigation, isAvailable))
    backHand.back()
    unsubscribe()
    expect(trail).toEqual(effects)
  },
)

test('the height follows the keyboard', () => {
  const {result} = renderHook(useKeyboardHeight)
  act(() => keyboardHand.keyboard(300))
  expect(result.current).toBe(300)
  act(() => keyboardHand.keyboard(0))
  expect(result.current).toBe(0)
})

test('a text of more than six lines is cut to three, as first laid out', () => {
  // The width of a line is its index, so the third line, "c", is 2 wide.
  const lines = (letters: string) => [...letters].map((text, width) => ({text, width}))
  expect(renderHook(() => useTruncatedText(lines('abcdef'))).result.current.truncatedText).toBeNull()
  const {result, rerender} = renderHook(useTruncatedText, {initialProps: lines('abcdefg')})
  // Only `fullLinesCount` follows the new list, because it is counted at each render. The cut text
  // and its width stay as the first render left them.
  rerender(lines('xy'))
  expect(result.current).toMatchObject({
    truncatedText: 'abc',
    truncatedTextLastLineWidth: 2,
    fullLinesCount: 2,
  })
})

test('a focus effect is held back while focus is not allowed', () => {
  const events = new EventTarget()
  const navigation = {
    // Unfocused from the start, so a run of the effect has to come from the events dispatched
    // below.
    isFocused: () => false,
    addListener(name: string, listener: () => void) {
      events.addEventListener(name, listener)
      return () => events.removeEventListener(name, listener)
    },
  } as ComponentProps<typeof NavigationContext>['value']
  const common = {isFocusAllowed: {value: false}} as NavigationCommon
  const wrapper = ({children}: {children: ReactNode}) => (
    <NavigationContext value={navigation}>
      <NavigationCommonContext value={common}>{children}</NavigationCommonContext>
    </NavigationContext>
  )
  const effect = jest.fn()
  const {result} = renderHook(
    () => {
      useFocusEffect(effect)
      return useIsFocusedRef()
    },
    {wrapper},
  )

  events.dispatchEvent(new Event('focus'))
  events.dispatchEvent(new Event('blur'))
  expect(effect).not.toHaveBeenCalled()
  expect(result.current.current).toBe(false)

  // Changed in place with no rerender: the permission must be read when the event arrives, not
  // when the hook renders.
  common.isFocusAllowed.value = true
  events.dispatchEvent(new Event('focus'))
  expect(effect).toHaveBeenCalledTimes(1)
  expect(result.current.current).toBe(true)
})
