// No screen reaches this: the app's container is in `app/navigation/Navigation.tsx`.
import {useNavigationState} from '@react-navigation/native'
import {type PropsWithChildren, useEffect} from 'react'
import {useNavigationCommonContext} from './NavigationCommonContext'

const TRANSITION_TIME = 750

/** Stands inside a navigator and clears the "navigating" marks once its focused route has settled. */
export function NavigationCommonResetContainer({children}: PropsWithChildren) {
  const {navigatingRouteKey, isNavigatingRef} = useNavigationCommonContext()
  const focusedKey = useNavigationState(state => state?.routes[state.index]?.key)

  useEffect(() => {
    if (!focusedKey) return
    const timer = setTimeout(() => {
      navigatingRouteKey.value = null
      isNavigatingRef.current = false
    }, TRANSITION_TIME)
    return () => clearTimeout(timer)
  }, [focusedKey, navigatingRouteKey, isNavigatingRef])

  return children
}
