/*
 * Checks which of two owners of one portal name supplies the window's payload when their screens
 * are stacked. The payload is read outside the navigator, as JSON text, so covered screens don't
 * matter to the reading.
 */
import {createNavigationContainerRef, NavigationContainer, type ParamListBase} from '@react-navigation/native'
import {createStackNavigator} from '@react-navigation/stack'
import {act, render, screen} from '@testing-library/react'
import {Text} from 'react-native'
import {createPortal} from './createPortal'
import {PortalsProvider} from './PortalsProvider'
import {usePortalPayload} from './portalContexts'

/**
 * Adds the name to the known portals, without which `createPortal` would not accept it.
 */
declare module '../routeParams' {
  interface PortalPayloads {
    orderWindow: {orderId: string}
  }
}

const OrderWindow = createPortal('orderWindow', () => null)
const Payload = () => <Text testID="payload">{JSON.stringify(usePortalPayload('orderWindow'))}</Text>
/**
 * Throws while no payload is registered, because the text is then empty.
 */
const payload = () => JSON.parse(screen.getByTestId('payload').textContent)

const Stack = createStackNavigator()
const container = createNavigationContainerRef<ParamListBase>()

/**
 * The last of `routes` is in front. Just the screens named in `owners` draw the portal, each with
 * its own name as the order.
 */
const screensOf = (routes: string[], owners: string[]) => (
  <PortalsProvider>
    <Payload />
    <NavigationContainer ref={container} initialState={{routes: routes.map(name => ({name}))}}>
      <Stack.Navigator screenOptions={{headerShown: false, animation: 'none'}}>
        {routes.map(name => (
          <Stack.Screen key={name} name={name}>
            {() => owners.includes(name) && <OrderWindow orderId={name} />}
          </Stack.Screen>
        ))}
      </Stack.Navigator>
    </NavigationContainer>
  </PortalsProvider>
)

// In the first case going back removes "chat", which frees the name for "card". In the second it
// removes "gallery": "chat" still holds the name, and "card" takes it over on gaining focus.
test.each([
  ['in front', ['card', 'chat']],
  ['beneath', ['chat', 'card', 'gallery']],
])(
  'an owner that appears on a covered screen leaves the window to the one %s until it is shown',
  (_, routes) => {
    jest.useFakeTimers()
    const {rerender} = render(screensOf(routes, ['chat']))
    rerender(screensOf(routes, ['chat', 'card']))
    expect(payload()).toEqual({orderId: 'chat'})

    act(() => container.goBack())
    act(() => jest.advanceTimersByTime(1000))
    expect(payload()).toEqual({orderId: 'card'})
  },
)
