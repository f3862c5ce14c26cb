/*
 * Draws a stack inside the root stack and pushes routes over it to check what counts as lying over
 * a screen. Small components write the hooks' answers as text, which the tests read after each
 * push and return. Each test hands the container to `rkeNavigation` once it is ready and, after
 * unmounting, calls `setTopLevelNavigator` with nothing.
 */
import {createNavigationContainerRef, NavigationContainer, type ParamListBase} from '@react-navigation/native'
import {createStackNavigator} from '@react-navigation/stack'
import {act, render, screen} from '@testing-library/react'
import {memo, type ReactNode} from 'react'
import {Text} from 'react-native'
import {NAVIGATION} from './NAVIGATION'
import {rkeNavigation} from './rkeNavigation'
import {useCloseWhenCovered, useIsScreenCovered, useIsScreenInFront} from './useIsScreenCovered'

const {AuthorizedStack, OrderDetails, PermissionStack, PortalHost, TabNavigator, WebView} = NAVIGATION
const Stack = createStackNavigator()
const container = createNavigationContainerRef<ParamListBase>()
const Blank = () => null

const Sheet = ({of}: {of: string}) => <Text>{`${of} ${useIsScreenCovered(true) ? 'covered' : 'seen'}`}</Text>
const Tabs = () => <Text>{useIsScreenInFront() ? 'tabs in front' : 'tabs beneath'}</Text>

const Message = memo(function Message({close}: {close(): void}) {
  useCloseWhenCovered(true, close)
  return null
})

const Authorized = () => (
  <Stack.Navigator screenOptions={{headerShown: false}}>
    <Stack.Screen name={TabNavigator} component={Tabs} />
    <Stack.Screen name={OrderDetails}>{() => <Sheet of="order's" />}</Stack.Screen>
    <Stack.Screen name={WebView} component={Blank} />
    <Stack.Screen name={PortalHost} component={Blank} />
  </Stack.Navigator>
)

/**
 * `overApp` stands beside the container, so no route surrounds it and its hooks fall back on the
 * key that is in front.
 */
const app = (overApp?: ReactNode) => (
  <>
    <NavigationContainer ref={container} onReady={() => rkeNavigation.setTopLevelNavigator(container)}>
      <Stack.Navigator screenOptions={{headerShown: false}}>
        <Stack.Screen name={AuthorizedStack} component={Authorized} />
        <Stack.Screen name={PermissionStack} component={Blank} />
      </Stack.Navigator>
    </NavigationContainer>
    {overApp}
  </>
)

/**
 * The action names no target: the focused inner stack is asked first, and a name that it lacks,
 * such as `PermissionStack`, goes up to the root stack.
 */
async function push(name: string) {
  await act(async () => container.dispatch({type: 'PUSH', payload: {name}}))
}

// With a window over the order, the keys in sight run from the order upwards, so it stays seen. A
// `WebView` over that window is then the lowest route in sight, and the order drops out.
test.each([
  ['a screen on the same stack', 'covered', [WebView]],
  ['a screen on the root stack', 'covered', [PermissionStack]],
  ['a window', 'seen', [PortalHost]],
  ['a window, and a screen over that', 'covered', [PortalHost, WebView]],
])('beneath %s, the sheets of an order and of the app are %s', async (_, look, above) => {
  const {rerender, unmount} = render(app())
  await push(OrderDetails)
  // Drawn only after the order is pushed: this sheet keeps the key that is in front when it is
  // first shown, which before the push would be that of the tabs.
  rerender(app(<Sheet of="app's" />))
  for (const name of above) await push(name)
  expect(screen.getByText(`order's ${look}`)).toBeTruthy()
  expect(screen.getByText(`app's ${look}`)).toBeTruthy()

  for (const _ of above) await act(async () => container.goBack())
  expect(screen.getByText("order's seen")).toBeTruthy()
  expect(screen.getByText("app's seen")).toBeTruthy()
  unmount()
  rkeNavigation.setTopLevelNavigator()
})

test('a screen that covers a message closes it by the newest function, inside a memo component too', async () => {
  const [first, second] = [jest.fn(), jest.fn()]
  const {rerender, unmount} = render(app())
  await act(async () => {})
  // The second function replaces the first before anything covers the message, so the push must
  // call only the second, and once.
  for (const close of [first, second]) rerender(app(<Message close={close} />))
  await push(WebView)
  expect([first.mock.calls.length, second.mock.calls.length]).toEqual([0, 1])
  unmount()
  rkeNavigation.setTopLevelNavigator()
})

test('a screen is in front while neither a window, another screen nor a sheet of its own lies over it', async () => {
  const {rerender, unmount} = render(app())
  await act(async () => {})
  const look = () => screen.getByText(/^tabs/).textContent
  const seen = [look()]
  for (const name of [PortalHost, WebView]) {
    await push(name)
    seen.push(look())
    await act(async () => container.goBack())
    seen.push(look())
  }
  // No route is pushed here: the sheet itself, shown and not covered, is enough to put the tabs
  // beneath.
  rerender(app(<Sheet of="app's" />))
  seen.push(look())
  rerender(app())
  seen.push(look())
  // In order: at the start, window, back, `WebView`, back, sheet, sheet gone.
  expect(seen.map(text => text === 'tabs in front')).toEqual([true, false, true, false, true, false, true])
  unmount()
  rkeNavigation.setTopLevelNavigator()
})
