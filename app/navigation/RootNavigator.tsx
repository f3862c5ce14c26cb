import {createStackNavigator} from '@react-navigation/stack'
import {NAVIGATION} from '@vandro/rke-navigation/NAVIGATION'
import {OrdersScreen} from '~/modules/orders'
import {getInitialNavigationScreen} from '../launch/firstStack'
import {SignedOutScreen} from '../SignedOutScreen'

const Stack = createStackNavigator()

export function RootNavigator() {
  return (
    <Stack.Navigator
      initialRouteName={getInitialNavigationScreen() ?? NAVIGATION.AuthStack}
      screenOptions={{headerShown: false, cardStyle: {flex: 1}}}
    >
      <Stack.Screen name={NAVIGATION.AuthStack} component={SignedOutScreen} />
      <Stack.Screen name={NAVIGATION.AuthorizedStack} component={OrdersScreen} />
    </Stack.Navigator>
  )
}
