import {NAVIGATION} from '@vandro/rke-navigation'
import {NotReadyScreen} from '../placeholders/NotReadyScreen'
import {Stack} from '../Stack'
import {GREY_CARD, greyBar} from './options'

export const tariffsRoutes = (
  <>
    <Stack.Screen
      name={NAVIGATION.ZelkoComfortSubscription}
      component={NotReadyScreen}
      options={{...greyBar(''), ...GREY_CARD}}
    />
    <Stack.Screen name={NAVIGATION.OffersHistoryScreen} component={NotReadyScreen} />
  </>
)
