import {QueryClientProvider} from '@tanstack/react-query'
import {OrdersScreen} from '~/modules/orders'
import {queryCache} from './queryCache'

export function App() {
  return (
    <QueryClientProvider client={queryCache}>
      <OrdersScreen />
    </QueryClientProvider>
  )
}
