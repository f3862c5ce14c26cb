import {StackActions} from '@react-navigation/native'
import {useRkeNavigation} from '@vandro/rke-navigation'
import {useEffect} from 'react'
import {Splash} from '~/shared/ui/uikit-rke/layout/Splash'
import {getInitialNavigationScreen} from '../launch/firstStack'

/** Gives its place to the first stack, so that there is no way back to it. */
export function SplashScreen() {
  const navigation = useRkeNavigation()
  useEffect(() => {
    const firstStack = getInitialNavigationScreen()
    if (firstStack) navigation.dispatch(StackActions.replace(firstStack))
  }, [navigation])
  return <Splash />
}
