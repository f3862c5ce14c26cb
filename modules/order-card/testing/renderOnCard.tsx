/*
 * Wraps an element in the providers that parts of the card read from: the redux store, the query
 * client, portals and a navigator with one screen. Each call builds its own store, so tests do not
 * see each other's state.
 */
import {PortalProvider} from '@gorhom/portal'
import {NavigationContainer} from '@react-navigation/native'
import {createStackNavigator} from '@react-navigation/stack'
import {configureStore} from '@reduxjs/toolkit'
import {QueryClient, QueryClientProvider} from '@tanstack/react-query'
import {appReducers} from '@vandro/ke-common/store/appSlice'
import {shuttersReducers} from '@vandro/ke-common/store/shutters'
import {NAVIGATION} from '@vandro/rke-navigation'
import type {ReactElement} from 'react'
import {Provider} from 'react-redux'
import {messengersByRelType} from '~/entities/messenger'
import {orderDetailsMap} from '~/entities/order'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'

const Stack = createStackNavigator()

/** For tests: draws a part of the card of order 7, with all that it may count on around it. */
export function renderOnCard(element: ReactElement, queries = new QueryClient()) {
  const store = configureStore({
    reducer: {...appReducers, shutters: shuttersReducers, messengersByRelType, orderDetailsMap},
    // Only the serializability check is turned off; the other default middleware stays, including
    // the one that runs thunks.
    middleware: defaults => defaults({serializableCheck: false}),
  })
  // The element is drawn as a screen, not beside the navigator, so that hooks reading the route
  // find the orderId.
  const {unmount} = renderInKit(
    <Provider store={store}>
      <QueryClientProvider client={queries}>
        <PortalProvider>
          <NavigationContainer>
            <Stack.Navigator screenOptions={{headerShown: false}}>
              <Stack.Screen name={NAVIGATION.OrderDetails} initialParams={{orderId: '7'}}>
                {() => element}
              </Stack.Screen>
            </Stack.Navigator>
          </NavigationContainer>
        </PortalProvider>
      </QueryClientProvider>
    </Provider>,
  )
  // openForm is a function because the state must be read when the test asks, after its presses,
  // not when the card is drawn.
  return {store, unmount, openForm: () => store.getState().shutters.keForm}
}
