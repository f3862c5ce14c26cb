import type {StackNavigationOptions} from '@react-navigation/stack'
import {defaultNavigationOptions, NAVIGATION, useRkeRoute} from '@vandro/rke-navigation'
import {Splash} from '~/shared/ui/uikit-rke/layout/Splash'
import {lazyScreen} from './lazyScreen'
import {formsRoutes} from './routes/forms'
import {NO_HEADER} from './routes/options'
import {portalRoute} from './routes/portal'
import {webViewRoutes} from './routes/webView'
import {Stack} from './Stack'

// It follows the splash and has no header, so the screen would be blank until its code is there.
const OnboardingScreen = lazyScreen(async () => (await import('~/modules/auth')).OnboardingScreen, Splash)
const AuthScreen = lazyScreen(async () => (await import('~/modules/auth')).AuthScreen)
const AuthLoginScreen = lazyScreen(async () => (await import('~/modules/auth')).AuthLoginScreen)

// As in the signed-in app: a page over a portal's window must not slide in as that window does.
const screenOptions = {...defaultNavigationOptions, presentation: 'card'} satisfies StackNavigationOptions

/** The app before somebody has signed in. */
export function AuthNavigator() {
  const {params} = useRkeRoute<typeof NAVIGATION.AuthStack>()
  return (
    <Stack.Navigator initialRouteName={NAVIGATION.Onboarding} screenOptions={screenOptions}>
      <Stack.Screen
        name={NAVIGATION.Onboarding}
        component={OnboardingScreen}
        options={NO_HEADER}
        initialParams={{shouldLogoutOnMount: Boolean(params?.shouldLogoutOnMount)}}
      />
      <Stack.Screen name={NAVIGATION.AuthWidget} component={AuthScreen} options={NO_HEADER} />
      <Stack.Screen name={NAVIGATION.AuthLoginScreen} component={AuthLoginScreen} options={NO_HEADER} />
      {formsRoutes}
      {webViewRoutes}
      {portalRoute}
    </Stack.Navigator>
  )
}
