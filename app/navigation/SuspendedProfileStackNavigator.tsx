import {SUPPORT_TITLE, SUSPENDED_PROFILE_TITLE} from '@vandro/ke-common/constants/appConstants'
import {defaultNavigationOptions, NAVIGATION} from '@vandro/rke-navigation'
import {lazyScreen} from './lazyScreen'
import {SupportChatScreen} from './routes/support'
import {Stack} from './Stack'

const Reenable = lazyScreen(async () => (await import('~/modules/account')).Reenable)

export function SuspendedProfileStackNavigator() {
  return (
    <Stack.Navigator screenOptions={defaultNavigationOptions}>
      <Stack.Screen
        name={NAVIGATION.SuspendedProfileScreen}
        component={Reenable}
        options={{title: SUSPENDED_PROFILE_TITLE, headerLeft: () => null, gestureEnabled: false}}
      />
      <Stack.Screen
        name={NAVIGATION.SupportChat}
        component={SupportChatScreen}
        options={{title: SUPPORT_TITLE}}
      />
    </Stack.Navigator>
  )
}
