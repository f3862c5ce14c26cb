import {PortalProvider} from '@gorhom/portal'
import {NavigationContainer} from '@react-navigation/native'
import {createStackNavigator} from '@react-navigation/stack'
import {QueryClientProvider} from '@tanstack/react-query'
import {act, fireEvent} from '@testing-library/react'
import {queryCache} from '@vandro/ke-common/loading/queryCache'
import {gqlClient} from '@vandro/network/gql/gqlClient'
import {PortalsProvider} from '@vandro/rke-navigation'
import type {ComponentType} from 'react'
import {Provider} from 'react-redux'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {PaymentService} from '../PaymentService'
import {fakeMethod, paymentStore} from './fakePayments'

const Stack = createStackNavigator()

/** Moves the fake clock by half a second, in steps: what one answer draws may ask for the next. */
export async function settle() {
  for (let step = 0; step < 5; step++) await act(() => jest.advanceTimersByTimeAsync(100))
}

export async function tap(element: Element) {
  fireEvent.click(element)
  await settle()
}

export const noNetwork = () => Promise.reject(new Error('Network request failed'))

/** Answers GraphQL operations by their names. A failure counts at once, without the cache's repeats. */
export function fakeGateway(operations: Record<string, (variables?: object) => unknown>) {
  queryCache.setDefaultOptions({queries: {...queryCache.getDefaultOptions().queries, retry: false}})
  jest.spyOn(gqlClient, 'request').mockImplementation(async (document, variables) => {
    const name = String(document).match(/(?:query|mutation) (\w+)/)?.[1] ?? ''
    return {data: await (operations[name] ?? noNetwork)(variables)} as never
  })
}

/** Draws the screen of a paid offer for a specialist who can pay from the balance. */
export async function renderOffer(Screen: ComponentType) {
  jest
    .spyOn(PaymentService, 'fetchPaymentMethods')
    .mockResolvedValue({paymentMethods: [fakeMethod('fromBalance', {mainVariant: true})], balance: 10_000})
  const view = renderInKit(
    <Provider store={paymentStore().store}>
      <QueryClientProvider client={queryCache}>
        <PortalProvider>
          <PortalsProvider>
            <NavigationContainer>
              <Stack.Navigator screenOptions={{headerShown: false}}>
                <Stack.Screen name="offer" component={Screen} />
              </Stack.Navigator>
            </NavigationContainer>
          </PortalsProvider>
        </PortalProvider>
      </QueryClientProvider>
    </Provider>,
  )
  await settle()
  return view
}
