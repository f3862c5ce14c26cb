import {NAVIGATION} from '@vandro/rke-navigation'
import {lazyScreen} from '../lazyScreen'
import {Stack} from '../Stack'
import {NO_HEADER} from './options'

const ordersMap = () => import('~/modules/orders-map')

const OrderCardMapScreen = lazyScreen(async () => (await ordersMap()).OrderCardMapScreen)
const OrdersMap = lazyScreen(async () => (await ordersMap()).OrdersMap)

export const mapRoutes = (
  <>
    <Stack.Screen name={NAVIGATION.OrderCardMapScreen} component={OrderCardMapScreen} options={NO_HEADER} />
    <Stack.Screen
      name={NAVIGATION.OrdersMap}
      component={OrdersMap}
      options={{...NO_HEADER, gestureEnabled: false}}
    />
  </>
)
