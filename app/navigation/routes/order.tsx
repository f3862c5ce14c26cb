import {NAVIGATION} from '@vandro/rke-navigation'
import {OrderScreen} from '~/modules/order-card'
import {Stack} from '../Stack'
import {NO_HEADER} from './options'

/** Not a `lazyScreen`: the card's frame has to be there at the tap. `getComponent` keeps its code from running before. */
export const orderRoutes = (
  <Stack.Screen
    name={NAVIGATION.OrderDetails}
    getComponent={() => OrderScreen}
    options={NO_HEADER}
    initialParams={{shouldHideOrderActions: false, shouldReloadOrderOnFocus: true}}
  />
)
