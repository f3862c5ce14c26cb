/*
 * Runs `rkeNavigation` against a real container with nested stacks, shaped like the app: a root
 * stack with the portal host beside the authorized stack. Tests call it, let the fake timers run,
 * and compare the names of the open routes. Many calls are made before the container exists, so
 * they also exercise the queue that holds them until `onReady`.
 */
import {createNavigationContainerRef, NavigationContainer, type ParamListBase} from '@react-navigation/native'
import {createStackNavigator} from '@react-navigation/stack'
import {act, fireEvent, render, screen} from '@testing-library/react'
import {Text} from 'react-native'
import {links} from '~/platform/links'
import {NAVIGATION} from './NAVIGATION'
import {openUrl} from './openUrl'
import {createPortal} from './portals/createPortal'
import {createPortalHost} from './portals/createPortalHost'
import {PortalsProvider} from './portals/PortalsProvider'
import {rkeNavigation} from './rkeNavigation'
import type {NoParams} from './routeParams'
import {useRkeRoute} from './screenHooks'

declare module './routeParams' {
  interface PortalPayloads {
    prices: {of: string}
    unknown: NoParams
  }
}

const {AuthorizedStack, OrderDetails, PortalHost, Splash, TabNavigator, WebView} = NAVIGATION
const Stack = createStackNavigator()
const container = createNavigationContainerRef<ParamListBase>()
const warn = jest.fn()
const Host = createPortalHost({warn})
const Blank = () => null

const PricesPortal = createPortal('prices', ({of}: {of: string}) => <Text>Цены {of}</Text>)
/**
 * Joins the route's parameters into the payload, so order "1" gives the text "Цены 1" and a window
 * shows which order owns it.
 */
const Order = () => <PricesPortal of={Object.values(useRkeRoute().params ?? {}).join()} />

const Authorized = () => (
  <Stack.Navigator screenOptions={{headerShown: false}}>
    <Stack.Screen name={TabNavigator} component={Blank} />
    <Stack.Screen name={OrderDetails} component={Order} />
    <Stack.Screen name={WebView} component={Blank} />
  </Stack.Navigator>
)

/** Turn by turn, so that the screens are drawn between two calls as they are in the app. */
async function settle() {
  for (let turn = 0; turn < 10; turn++) await act(() => jest.advanceTimersToNextTimerAsync())
}

/**
 * The container is handed over in `onReady`; calls made earlier wait until then.
 */
async function drawApp() {
  render(
    <PortalsProvider>
      <NavigationContainer
        ref={container}
        navigationInChildEnabled
        onReady={() => rkeNavigation.setTopLevelNavigator(container)}
      >
        <Stack.Navigator screenOptions={{headerShown: false}}>
          <Stack.Screen name={Splash} component={Blank} />
          <Stack.Screen name={AuthorizedStack} component={Authorized} />
          <Stack.Screen name={PortalHost} component={Host} />
        </Stack.Navigator>
      </NavigationContainer>
    </PortalsProvider>,
  )
  await settle()
}

/**
 * Navigates first and draws afterwards, so all these calls go through the queue.
 */
async function openOrders(...ids: string[]) {
  rkeNavigation.goTo(AuthorizedStack)
  for (const orderId of ids) rkeNavigation.goTo(OrderDetails, {orderId})
  await drawApp()
}

/**
 * A route with a nested navigator is replaced by the names inside it, so the authorized stack
 * itself is not listed once it has state.
 */
const routeNames = () =>
  container.getRootState()?.routes.flatMap(route => route.state?.routes.map(({name}) => name) ?? route.name)

beforeEach(() => jest.useFakeTimers())
// `rkeNavigation` is shared by the tests, so each must let go of its container.
afterEach(() => rkeNavigation.setTopLevelNavigator())

test('calls made before the navigation is drawn land in their order, also behind a reset', async () => {
  await openOrders('1', '2')
  expect(routeNames()).toEqual([TabNavigator, OrderDetails, OrderDetails])

  // The tabs already lie beneath, so going there removes both orders and pushes no second copy.
  rkeNavigation.goTo(TabNavigator)
  await settle()
  expect(routeNames()).toEqual([TabNavigator])
})

test('a repeated tap opens its screen once, a later one anew', async () => {
  await openOrders('1', '1')
  expect(routeNames()).toEqual([TabNavigator, OrderDetails])

  // Far enough from the first call not to count as a repeat. The test does not pin down the exact
  // span.
  jest.advanceTimersByTime(2000)
  rkeNavigation.goTo(OrderDetails, {orderId: '1'})
  await settle()
  expect(routeNames()).toEqual([TabNavigator, OrderDetails, OrderDetails])
})

test('an order that was just left opens again at once, also over another order', async () => {
  await openOrders('1', '2')
  // No time passes between these two calls, so leaving order 2 has to end the check for repeated
  // taps; otherwise the second opening would be swallowed.
  rkeNavigation.back()
  rkeNavigation.goTo(OrderDetails, {orderId: '2'})
  await settle()
  expect(routeNames()).toEqual([TabNavigator, OrderDetails, OrderDetails])
})

const PAGE = {uri: 'https://example.org'}

// The middle column is what happens between preparing on order 2 and using it. Untouched, order 2
// closes and 3 opens over 1. Once order 2 was left, both calls do nothing, and 1 remains. Under a
// web view, order 2 is still removed, but 3 does not open.
test.each([
  ['closes it and leads on', () => {}, [OrderDetails, OrderDetails]],
  ['leads nowhere once it was left', rkeNavigation.back, [OrderDetails]],
  ['closes it beneath what covers it', () => rkeNavigation.goTo(WebView, PAGE), [OrderDetails, WebView]],
])('what was prepared on a screen %s', async (_, meanwhile, open) => {
  await openOrders('1', '2')
  const fromOrder = rkeNavigation.fromHere()
  meanwhile()
  fromOrder.back()
  fromOrder.goTo(OrderDetails, {orderId: '3'})
  await settle()
  expect(routeNames()).toEqual([TabNavigator, ...open])
})

// The type check is the test: it fails where one of these calls compiles.
void (() => {
  // @ts-expect-error: a misspelt parameter
  rkeNavigation.goTo(OrderDetails, {ordrId: '5'})
  // @ts-expect-error: no address
  rkeNavigation.goTo(WebView)
  // @ts-expect-error: no address
  rkeNavigation.pushArray([{name: TabNavigator}, {name: WebView}])
  // @ts-expect-error: the parameters of another route
  rkeNavigation.resetArray([{name: Splash, params: {uri: ''}}])
  // @ts-expect-error: registered by no navigator
  rkeNavigation.goTo(NAVIGATION.OrdersHistory)
  // @ts-expect-error: no such portal
  rkeNavigation.goTo(PortalHost, {name: 'price'})
  // @ts-expect-error: the window wants what its portal does not bring
  createPortal('prices', (_: {id: number}) => null)
})

test('calls that wait when the container goes are dropped', async () => {
  rkeNavigation.goTo(AuthorizedStack)
  // Asked while no container is set, so the promise is pending. Dropping the queue must settle it
  // with undefined, or the await below would hang.
  const route = rkeNavigation.getCurrentRoute()
  rkeNavigation.setTopLevelNavigator()
  await drawApp()

  expect(await route).toBeUndefined()
  expect(routeNames()).toEqual([Splash])
})

test('the window of a lower screen still opens after an upper screen with the same window has closed', async () => {
  await openOrders('1', '2')
  // Order 2 takes the shared name "prices" with it, and order 1 has to register its window and
  // payload again.
  rkeNavigation.back()
  await settle()
  rkeNavigation.goTo(PortalHost, {name: 'prices'})
  await settle()

  expect(screen.getByText('Цены 1')).toBeTruthy()
})

test('a screen that is pushed from a portal window is not left beneath it', async () => {
  await openOrders('1')
  rkeNavigation.goTo(PortalHost, {name: 'prices'})
  rkeNavigation.goTo(OrderDetails, {orderId: '2'})
  await settle()

  // The portal host was opened between the two orders, yet it is absent from the list.
  expect(routeNames()).toEqual([TabNavigator, OrderDetails, OrderDetails])
})

test('a portal route closes itself when its owner has gone, and at a touch when it never had one', async () => {
  await openOrders('1')
  rkeNavigation.goTo(PortalHost, {name: 'prices'})
  await settle()
  // The key of the inner stack. Aiming the action there removes the order beneath while the portal
  // route stays in front, so that route loses its window and must close itself.
  const target = container.getRootState()?.routes[0]?.state?.key
  act(() => container.dispatch({type: 'POP_TO_TOP', target}))
  await settle()
  expect(routeNames()).toEqual([TabNavigator])

  // The host warns just when the window is missing at its first drawing, not when it goes away
  // later.
  expect(warn).not.toHaveBeenCalled()
  rkeNavigation.goTo(PortalHost, {name: 'unknown'})
  await settle()
  expect(routeNames()).toEqual([TabNavigator, PortalHost])
  expect(warn).toHaveBeenCalledWith({tags: ['#screen_portal']}, 'Failed to find unknown screenPortal')
  // This host has never shown a window, so it does not close by itself and waits for the touch.
  fireEvent.click(screen.getByTestId('empty_portal_host'))
  expect(routeNames()).toEqual([TabNavigator])
})

test('an address that no app opens is shown in the web view', async () => {
  await openOrders()
  // The first address is taken outside the app and adds no route. The second is refused, and since
  // it is a page it goes to the web view.
  jest.spyOn(links, 'open').mockResolvedValueOnce().mockRejectedValueOnce(new Error('No browser'))
  await openUrl('https://example.org/opened')
  await openUrl('https://example.org/terms', 'Условия')
  await settle()

  expect(routeNames()).toEqual([TabNavigator, WebView])
  // `needAuth` was not passed, so true is the default of `openUrl`.
  expect(container.getCurrentRoute()?.params).toMatchObject({
    uri: 'https://example.org/terms',
    needAuth: true,
  })
})
