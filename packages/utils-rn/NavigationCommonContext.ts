// No screen reaches this: the app's container is in `app/navigation/Navigation.tsx`.
import {createContext, type RefObject, useContext} from 'react'
import type {SharedValue} from 'react-native-reanimated'

export interface NavigationCommon {
  navigatingRouteKey: SharedValue<string | null>
  /** While false, the effects of `useFocusEffect` don't run. */
  isFocusAllowed: SharedValue<boolean>
  isNavigatingRef: RefObject<boolean>
  ignoreNavigatingRef: RefObject<boolean>
}

export const NavigationCommonContext = createContext<NavigationCommon | undefined>(undefined)

export function useNavigationCommonContext() {
  const common = useContext(NavigationCommonContext)
  if (!common) throw new Error('Empty NavigationCommonContext')
  return common
}
