import {CollapsibleHeaderOptions, NAVIGATION} from '@vandro/rke-navigation'
import {lazyScreen} from '../lazyScreen'
import {Stack} from '../Stack'
import {NO_HEADER} from './options'

const OrdersFilterScreen = lazyScreen(
  async () => (await import('~/modules/orders-filters')).OrdersFilterScreen,
)
const SuggestScreen = lazyScreen(async () => (await import('~/modules/suggest')).SuggestScreen)

export const filtersRoutes = (
  <>
    <Stack.Screen name={NAVIGATION.OrdersFilter} component={OrdersFilterScreen} options={NO_HEADER} />
    <Stack.Screen
      name={NAVIGATION.Suggest}
      component={SuggestScreen}
      options={CollapsibleHeaderOptions({shadowEnabled: false})}
    />
  </>
)
