import {Dimensions} from 'react-native'
import {
  initialWindowMetrics,
  SafeAreaInsetsContext,
  SafeAreaProvider,
  useSafeAreaInsets,
} from 'react-native-safe-area-context'
import type {InsetsProvider as InnerProvider, ScreenProvider as Provider, Screen, UseInsets} from './contract'

const NO_INSETS = {top: 0, bottom: 0, left: 0, right: 0}

export const screen: Screen = {
  size: () => Dimensions.get('screen'),
  window: () => Dimensions.get('window'),
  initialInsets: () => initialWindowMetrics?.insets ?? NO_INSETS,
}

// Without the first metrics nothing would be drawn until the phone has measured the provider.
export const ScreenProvider: Provider = ({testID, children}) => (
  <SafeAreaProvider testID={testID} initialMetrics={initialWindowMetrics}>
    {children}
  </SafeAreaProvider>
)

export const useInsets: UseInsets = useSafeAreaInsets
export const InsetsProvider: InnerProvider = SafeAreaInsetsContext.Provider
