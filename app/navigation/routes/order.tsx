import {NAVIGATION} from '@vandro/rke-navigation'
import {NotReadyScreenWithBack} from '../placeholders/NotReadyScreenWithBack'
import {Stack} from '../Stack'
import {NO_HEADER} from './options'

export const orderRoutes = (
  <Stack.Screen
    name={NAVIGATION.OrderDetails}
    component={NotReadyScreenWithBack}
    options={NO_HEADER}
    initialParams={{shouldHideOrderActions: false, shouldReloadOrderOnFocus: true}}
  />
)
