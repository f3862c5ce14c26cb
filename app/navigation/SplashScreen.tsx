import {StackActions} from '@react-navigation/native'
import {useRkeNavigation} from '@vandro/rke-navigation'
import {useLayoutEffect} from 'react'
import {Splash} from '~/shared/ui/uikit-rke/layout/Splash'
import {getInitialNavigationScreen} from '../launch/firstStack'

/** Gives its place to the first stack, so that there is no way back to it. */
export function SplashScreen() {
  const navigation = useRkeNavigation()
  // Before it is painted: the start's own splash covers the screen until then.
  useLayoutEffect(() => {
    const firstStack = getInitialNavigationScreen()
    if (firstStack) navigation.dispatch(StackActions.replace(firstStack))
  }, [navigation])
  return <Splash />
}
