import {useLayoutEffect} from 'react'
import {Dimensions} from 'react-native'
import {
  initialWindowMetrics,
  SafeAreaInsetsContext,
  SafeAreaProvider,
  useSafeAreaInsets,
} from 'react-native-safe-area-context'
import type {
  InsetsProvider as InnerProvider,
  Insets,
  ScreenProvider as Provider,
  Screen,
  UseInsets,
} from './contract'

const NO_INSETS = {top: 0, bottom: 0, left: 0, right: 0}

let latestInsets: Insets | undefined

export const screen: Screen = {
  size: () => Dimensions.get('screen'),
  window: () => Dimensions.get('window'),
  initialInsets: () => initialWindowMetrics?.insets ?? NO_INSETS,
  insets: () => latestInsets ?? screen.initialInsets(),
}

// Without the first metrics nothing would be drawn until the phone has measured the provider.
export const ScreenProvider: Provider = ({children}) => (
  <SafeAreaProvider initialMetrics={initialWindowMetrics}>
    <InsetsNoted />
    {children}
  </SafeAreaProvider>
)

/** A script that a push has started knows none at first, and the phone's navigation can be changed. */
function InsetsNoted() {
  const insets = useSafeAreaInsets()
  useLayoutEffect(() => {
    latestInsets = insets
  }, [insets])
  return null
}

export const useInsets: UseInsets = useSafeAreaInsets
export const InsetsProvider: InnerProvider = SafeAreaInsetsContext.Provider
