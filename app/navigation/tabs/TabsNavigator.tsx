import {type BottomTabNavigationOptions, createBottomTabNavigator} from '@react-navigation/bottom-tabs'
import {MY_CHATS_LABEL, SUPPORT_TITLE} from '@vandro/ke-common/constants/appConstants'
import {defaultNavigationOptions, NAVIGATION, type ParamList, TAB_BAR_HEIGHT} from '@vandro/rke-navigation'
import {ReadAllMessages} from '~/modules/messenger'
import {OrdersScreen} from '~/modules/orders'
import {UnderBar} from '~/shared/ui/uikit/insets/InsetsTaken'
import {initializeApp} from '../../launch/initializeApp'
import {lazyScreen} from '../lazyScreen'
import {BalanceScreen} from '../routes/balance'
import {BalanceTab} from './BalanceTab'
import {HelpTab} from './HelpTab'
import {MyOrdersTab} from './MyOrdersTab'
import {NewOrdersTab} from './NewOrdersTab'
import {PROFILE_LABEL, ProfileTab} from './ProfileTab'
import {SettingsButton} from './SettingsButton'
import {TabBar} from './TabBar'

const Tabs = createBottomTabNavigator<ParamList>()

const MessengersScreen = lazyScreen(async () => (await import('~/modules/messenger')).MessengersScreen)

const ProfileScreen = lazyScreen(async () => (await import('~/modules/profile')).ProfileScreen)

const ProfileTabScreen = () => <ProfileScreen onRestored={() => initializeApp('signedIn')} />

const HelpScreen = lazyScreen(async () => (await import('~/modules/support')).HelpScreen)

const screenOptions: BottomTabNavigationOptions = {
  ...defaultNavigationOptions,
  sceneStyle: defaultNavigationOptions.cardStyle,
}

export function TabsNavigator() {
  return (
    <Tabs.Navigator
      initialRouteName={NAVIGATION.OrdersList}
      screenOptions={screenOptions}
      screenLayout={({children}) => <UnderBar height={TAB_BAR_HEIGHT}>{children}</UnderBar>}
      tabBar={({state, descriptors, navigation}) => <TabBar {...{state, descriptors, navigation}} />}
    >
      <Tabs.Screen
        name={NAVIGATION.OrdersList}
        component={OrdersScreen}
        options={{headerShown: false, tabBarIcon: props => <NewOrdersTab {...props} />}}
      />
      <Tabs.Screen
        name={NAVIGATION.MyMessengers}
        component={MessengersScreen}
        options={{
          title: MY_CHATS_LABEL,
          headerStyle: {},
          headerShadowVisible: false,
          headerRight: () => <ReadAllMessages />,
          tabBarIcon: props => <MyOrdersTab {...props} />,
        }}
      />
      <Tabs.Screen
        name={NAVIGATION.Balance}
        component={BalanceScreen}
        options={{headerShown: false, tabBarIcon: props => <BalanceTab {...props} />}}
      />
      <Tabs.Screen
        name={NAVIGATION.Profile}
        component={ProfileTabScreen}
        options={{
          title: PROFILE_LABEL,
          headerRight: () => <SettingsButton />,
          tabBarIcon: props => <ProfileTab {...props} />,
        }}
      />
      <Tabs.Screen
        name={NAVIGATION.Help}
        component={HelpScreen}
        options={{title: SUPPORT_TITLE, tabBarIcon: props => <HelpTab {...props} />}}
      />
    </Tabs.Navigator>
  )
}
