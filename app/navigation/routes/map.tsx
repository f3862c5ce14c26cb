import {NAVIGATION} from '@vandro/rke-navigation'
import {NotReadyScreenWithBack} from '../placeholders/NotReadyScreenWithBack'
import {Stack} from '../Stack'
import {EMPTY_HEADER, NO_HEADER} from './options'

export const mapRoutes = (
  <>
    <Stack.Screen
      name={NAVIGATION.OrderCardMapScreen}
      component={NotReadyScreenWithBack}
      options={EMPTY_HEADER}
    />
    <Stack.Screen
      name={NAVIGATION.OrdersMap}
      component={NotReadyScreenWithBack}
      options={{...NO_HEADER, gestureEnabled: false}}
    />
  </>
)
