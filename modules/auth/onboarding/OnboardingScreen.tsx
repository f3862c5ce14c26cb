import {useFocusEffect} from '@react-navigation/native'
import {useMount} from '@vandro/hooks'
import {logOutAdapter} from '@vandro/ke-common/store/appActions'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {NAVIGATION, rkeNavigation, useRkeRoute} from '@vandro/rke-navigation'
import {tryOpenLink} from '@vandro/utils-rn'
import {useCallback} from 'react'
import {useTheme} from '~/shared/ui/uikit'
import {ScreenRoot} from '~/shared/ui/uikit/layout/ScreenRoot'
import {AuthAnalytics} from '../AuthAnalytics'
import {authLinks} from '../authLinks'
import {AuthOnboardingSwitcher} from './AuthOnboardingSwitcher'

// Both are for the app's whole run, not for one screen.
let wasMounted = false
let wasFocused = false

export function OnboardingScreen() {
  const dispatch = useAppDispatch()
  const {params} = useRkeRoute<typeof NAVIGATION.Onboarding>()
  const {insets} = useTheme()

  useMount(() => {
    if (!wasMounted) AuthAnalytics.AuthShown()
    wasMounted = true
    if (params?.shouldLogoutOnMount) dispatch(logOutAdapter())
  })

  // Who comes back here may have given a login up after it had got its session. After a log-out this is a second one,
  // which finds nothing left to take away.
  useFocusEffect(
    useCallback(() => {
      if (wasFocused) dispatch(logOutAdapter())
      wasFocused = true
    }, [dispatch]),
  )

  return (
    <ScreenRoot style={{paddingTop: insets.top}}>
      <AuthOnboardingSwitcher
        goToPhoneAuth={() => rkeNavigation.goTo(NAVIGATION.AuthWidget)}
        goToLoginAuth={() => rkeNavigation.goTo(NAVIGATION.AuthLoginScreen)}
        goToScan={() => rkeNavigation.goTo(NAVIGATION.StandSettingsScreen, {})}
        goToClientApp={() => tryOpenLink(authLinks.clientApp())}
      />
    </ScreenRoot>
  )
}
