import {NavigationContainer, type ParamListBase, useNavigationContainerRef} from '@react-navigation/native'
import {DefaultAnalytics} from '@vandro/analytics/usage/DefaultAnalytics'
import {setCurrentScreen} from '@vandro/ke-common/store/appActions'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {logger} from '@vandro/ke-logger'
import {rkeNavigation} from '@vandro/rke-navigation/rkeNavigation'
import {useEffect, useRef} from 'react'
import {back} from '~/platform/back'
import {RootNavigator} from './RootNavigator'

/** The app's one navigation container. It reports every change of the current screen. */
export function Navigation() {
  const container = useNavigationContainerRef<ParamListBase>()
  const dispatch = useAppDispatch()
  const previousScreenName = useRef<string>(undefined)

  // The container listens to the back button by itself only on a phone.
  useEffect(
    () =>
      back.subscribe(() => {
        const canGoBack = container.canGoBack()
        if (canGoBack) container.goBack()
        return canGoBack
      }),
    [container],
  )

  function reportScreen() {
    const prevScreenName = previousScreenName.current
    const currentScreenName = container.getCurrentRoute()?.name
    if (currentScreenName === prevScreenName) return
    previousScreenName.current = currentScreenName
    logger.info({msgData: {prevScreenName, currentScreenName}}, 'Screen change:')
    if (currentScreenName) dispatch(setCurrentScreen(currentScreenName))
    DefaultAnalytics.screenChange(prevScreenName, currentScreenName)
  }

  // Bound any earlier, the container would refuse the first call that waits for it.
  const bind = () => rkeNavigation.setTopLevelNavigator(container)

  return (
    <NavigationContainer
      ref={container}
      navigationInChildEnabled
      documentTitle={{enabled: false}}
      onReady={bind}
      onStateChange={reportScreen}
    >
      <RootNavigator />
    </NavigationContainer>
  )
}
