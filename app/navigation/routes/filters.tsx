import {CollapsibleHeaderOptions, NAVIGATION} from '@vandro/rke-navigation'
import {NotReadyScreen} from '../placeholders/NotReadyScreen'
import {NotReadyScreenWithBack} from '../placeholders/NotReadyScreenWithBack'
import {Stack} from '../Stack'
import {EMPTY_HEADER} from './options'

export const filtersRoutes = (
  <>
    <Stack.Screen name={NAVIGATION.OrdersFilter} component={NotReadyScreenWithBack} options={EMPTY_HEADER} />
    <Stack.Screen name={NAVIGATION.Suggest} component={NotReadyScreen} options={CollapsibleHeaderOptions()} />
  </>
)
