import {CommonActions, type RouteProp, useNavigation, useRoute} from '@react-navigation/native'
import type {StackNavigationProp} from '@react-navigation/stack'
import {useIsMounted, usePersistCallback} from '@vandro/hooks'
import {useCallback, useEffect} from 'react'
import type {RouteName} from './NAVIGATION'
import type {ParamList} from './routeParams'

export const useRkeNavigation = () => useNavigation<StackNavigationProp<ParamList>>()

export const useRkeRoute = <Name extends RouteName = RouteName>() => useRoute<RouteProp<ParamList, Name>>()

/** Goes back only while this screen is the current one: a late answer must not close what was opened meanwhile. */
export function useGoBackIfCurrent() {
  const navigation = useRkeNavigation()
  return useCallback(() => {
    if (navigation.isFocused()) navigation.goBack()
  }, [navigation])
}

/** What it gives tells after an `await` whether the screen is still in its stack. One that was left stays mounted while it slides away. */
export function useIsRouteOpen() {
  const navigation = useRkeNavigation()
  const {key} = useRkeRoute()
  const isMounted = useIsMounted()
  return useCallback(
    () => isMounted() && navigation.getState().routes.some(route => route.key === key),
    [navigation, key, isMounted],
  )
}

/** Removes exactly this route, wherever in its stack it lies, and nothing once it is gone. For portal windows. */
export function useCloseOwnRoute() {
  const navigation = useRkeNavigation()
  const {key} = useRkeRoute()
  return useCallback(
    () => navigation.dispatch(state => ({...CommonActions.goBack(), source: key, target: state.key})),
    [navigation, key],
  )
}

/**
 * Tells once that the screen has left its stack, whichever way. `beforeRemove` tells of fewer: it isn't sent when
 * something leads to a tab beneath the screen, nor when all stacks are replaced.
 */
export function useOnScreenLeft(onLeft: () => void) {
  const navigation = useRkeNavigation()
  const {key} = useRkeRoute()
  const tell = usePersistCallback(onLeft)
  useEffect(() => {
    let isOpen = true
    function leave() {
      if (isOpen) tell()
      isOpen = false
    }
    const unsubscribe = navigation.addListener('state', ({data}) => {
      if (data.state.routes.every(route => route.key !== key)) leave()
    })
    return () => {
      unsubscribe()
      leave()
    }
  }, [navigation, key, tell])
}
