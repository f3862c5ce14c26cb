// No screen reaches this: the app's container is in `app/navigation/Navigation.tsx`.
import {NavigationContainer, type ParamListBase} from '@react-navigation/native'
import type {ComponentProps} from 'react'
import {useNavigationCommonContext} from './NavigationCommonContext'

/** A container that clears the "navigating" mark when an action leads nowhere. */
export function NavigationContainerConnected(
  props: ComponentProps<typeof NavigationContainer<ParamListBase>>,
) {
  const {isNavigatingRef} = useNavigationCommonContext()
  function clearMark() {
    isNavigatingRef.current = false
  }
  return <NavigationContainer onUnhandledAction={clearMark} {...props} />
}
