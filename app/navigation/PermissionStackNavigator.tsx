import {defaultNavigationOptions, NAVIGATION} from '@vandro/rke-navigation'
import {lazyScreen} from './lazyScreen'
import {NO_HEADER} from './routes/options'
import {Stack} from './Stack'

const PermissionScreen = lazyScreen(
  async () => (await import('~/modules/notification-permission')).PermissionScreen,
)

export function PermissionStackNavigator() {
  return (
    <Stack.Navigator screenOptions={{...defaultNavigationOptions, ...NO_HEADER}}>
      <Stack.Screen
        name={NAVIGATION.PermissionNotificationsScreen}
        component={PermissionScreen}
        // Without a header nobody sees it.
        options={{title: 'Modal'}}
      />
    </Stack.Navigator>
  )
}
