import {QueryClientProvider} from '@tanstack/react-query'
import {useAtomValue} from 'jotai'
import {OrdersScreen} from '~/modules/orders'
import {isSignedInAtom} from './isSignedInAtom'
import {KitStage} from './kitStage/KitStage'
import {queryCache} from './queryCache'
import {SignedOutScreen} from './SignedOutScreen'

export function App() {
  const isSignedIn = useAtomValue(isSignedInAtom)
  return (
    <QueryClientProvider client={queryCache}>
      <KitStage>{isSignedIn ? <OrdersScreen /> : <SignedOutScreen />}</KitStage>
    </QueryClientProvider>
  )
}
