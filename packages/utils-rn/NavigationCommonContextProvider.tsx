// No screen reaches this: the app's container is in `app/navigation/Navigation.tsx`.
import {type PropsWithChildren, useRef, useState} from 'react'
import {useSharedValue} from 'react-native-reanimated'
import {NavigationCommonContext} from './NavigationCommonContext'

/**
 * Effects may run from the start, as `isFocusAllowed` begins true. `useState` keeps the first
 * object, so a new render doesn't redraw the context's readers; changes go through `.value` and
 * `.current`.
 */
export function NavigationCommonContextProvider({children}: PropsWithChildren) {
  const navigatingRouteKey = useSharedValue<string | null>(null)
  const isFocusAllowed = useSharedValue(true)
  const isNavigatingRef = useRef(false)
  const ignoreNavigatingRef = useRef(false)
  const [common] = useState({navigatingRouteKey, isFocusAllowed, isNavigatingRef, ignoreNavigatingRef})
  return <NavigationCommonContext value={common}>{children}</NavigationCommonContext>
}
