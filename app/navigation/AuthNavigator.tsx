import {defaultNavigationOptions, NAVIGATION} from '@vandro/rke-navigation'
import {awaitScreen} from './lazyScreen'
import {SignedOutScreen} from './placeholders/SignedOutScreen'
import {NO_HEADER} from './routes/options'
import {webViewRoutes} from './routes/webView'
import {Stack} from './Stack'

/** The app while nobody is signed in. */
export function AuthNavigator() {
  return (
    <Stack.Navigator screenOptions={defaultNavigationOptions} screenLayout={awaitScreen}>
      <Stack.Screen name={NAVIGATION.Onboarding} component={SignedOutScreen} options={NO_HEADER} />
      {webViewRoutes}
    </Stack.Navigator>
  )
}
