/*
 * Checks when the shared marks of a navigation in progress are cleared, with a stack navigator
 * mounted under fake timers. `App` builds the tree, `drawNavigating` sets both marks by hand and
 * hands back a reader for them, and the tests then drive the module-level `container`, which acts
 * on the tree that is mounted at the time.
 */
import {createNavigationContainerRef, type ParamListBase} from '@react-navigation/native'
import {createStackNavigator} from '@react-navigation/stack'
import {act, renderHook} from '@testing-library/react'
import type {PropsWithChildren} from 'react'
import {useNavigationCommonContext} from './NavigationCommonContext'
import {NavigationCommonContextProvider} from './NavigationCommonContextProvider'
import {NavigationCommonResetContainer} from './NavigationCommonResetContainer'
import {NavigationContainerConnected} from './NavigationContainerConnected'

const Stack = createStackNavigator()
const Empty = () => null
const container = createNavigationContainerRef<ParamListBase>()

function App({children}: PropsWithChildren) {
  return (
    <NavigationCommonContextProvider>
      {children}
      <NavigationContainerConnected ref={container}>
        <Stack.Navigator
          layout={stack => <NavigationCommonResetContainer>{stack.children}</NavigationCommonResetContainer>}
        >
          <Stack.Screen name="first" component={Empty} />
          <Stack.Screen name="second" component={Empty} />
        </Stack.Navigator>
      </NavigationContainerConnected>
    </NavigationCommonContextProvider>
  )
}

/**
 * The marks are mutable holders, not React state, so they are read anew through the returned
 * function.
 */
function drawNavigating() {
  const common = renderHook(useNavigationCommonContext, {wrapper: App}).result.current
  common.isNavigatingRef.current = true
  common.navigatingRouteKey.value = 'key'
  return () => [common.isNavigatingRef.current, common.navigatingRouteKey.value]
}

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('the marks are cleared 750 ms after the last change of focus', () => {
  const marks = drawNavigating()
  act(() => jest.advanceTimersByTime(500))
  act(() => container.navigate('second'))

  // The navigation came 500 ms after mounting, so a wait counted from the mount would run out 250
  // ms into this step. Marks that still stand at 749 ms show that the count began again.
  act(() => jest.advanceTimersByTime(749))
  expect(marks()).toEqual([true, 'key'])
  act(() => jest.advanceTimersByTime(1))
  expect(marks()).toEqual([false, null])
})

test('an action that leads nowhere ends the navigating at once', () => {
  const marks = drawNavigating()
  // No screen has this name, so the flag has to fall without a timer being advanced, while the
  // route key stays.
  act(() => container.navigate('nowhere'))
  expect(marks()).toEqual([false, 'key'])
})
