import {QueryClientProvider} from '@tanstack/react-query'
import {useAtomValue} from 'jotai'
import {OrdersScreen} from '~/modules/orders'
import {ScreenProvider} from '~/platform/screen'
import {WindowAdditionalInsetsProvider} from '~/shared/ui/uikit/insets/WindowAdditionalInsetsProvider'
import {ThemeProvider} from '~/shared/ui/uikit/theme/ThemeProvider'
import {KitStage} from './gallery/KitStage'
import {isSignedInAtom} from './isSignedInAtom'
import {queryCache} from './queryCache'
import {SignedOutScreen} from './SignedOutScreen'

export function App() {
  const isSignedIn = useAtomValue(isSignedInAtom)
  return (
    <ScreenProvider>
      <QueryClientProvider client={queryCache}>
        <WindowAdditionalInsetsProvider>
          <ThemeProvider>
            <KitStage>{isSignedIn ? <OrdersScreen /> : <SignedOutScreen />}</KitStage>
          </ThemeProvider>
        </WindowAdditionalInsetsProvider>
      </QueryClientProvider>
    </ScreenProvider>
  )
}
