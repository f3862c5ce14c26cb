import type {StackNavigationOptions} from '@react-navigation/stack'
import {cardStyleOn, NAVIGATION} from '@vandro/rke-navigation'
import {AuthNavigator} from './AuthNavigator'
import {AuthorizedNavigator} from './AuthorizedNavigator'
import {lazyScreen} from './lazyScreen'
import {PermissionStackNavigator} from './PermissionStackNavigator'
import {KEEP_COVERED_SCREENS} from './routes/options'
import {portalRoute} from './routes/portal'
import {SplashScreen} from './SplashScreen'
import {Stack} from './Stack'
import {SuspendedProfileStackNavigator} from './SuspendedProfileStackNavigator'

const StandSettings = lazyScreen(async () => (await import('./StandSettings')).StandSettings)

const screenOptions: StackNavigationOptions = {
  headerShown: false,
  animation: 'none',
  ...KEEP_COVERED_SCREENS,
  cardStyle: cardStyleOn('white'),
}

/** Navigators are not loaded on demand, only their screens: a call that follows a reset needs its stack at once. */
export function RootNavigator() {
  return (
    <Stack.Navigator initialRouteName={NAVIGATION.Splash} screenOptions={screenOptions}>
      <Stack.Screen name={NAVIGATION.Splash} component={SplashScreen} />
      <Stack.Screen name={NAVIGATION.AuthStack} component={AuthNavigator} />
      <Stack.Screen name={NAVIGATION.StandSettingsScreen} component={StandSettings} />
      <Stack.Screen name={NAVIGATION.AuthorizedStack} component={AuthorizedNavigator} />
      <Stack.Screen name={NAVIGATION.PermissionStack} component={PermissionStackNavigator} />
      <Stack.Screen name={NAVIGATION.SuspendedProfileStack} component={SuspendedProfileStackNavigator} />
      {portalRoute}
    </Stack.Navigator>
  )
}
