import {NAVIGATION} from '@vandro/rke-navigation'
import {lazyScreen} from '../lazyScreen'
import {NotReadyScreen} from '../placeholders/NotReadyScreen'
import {Stack} from '../Stack'
import {GREY_CARD, greyBar} from './options'

const ZelkoComfortSubscriptionScreen = lazyScreen(
  async () => (await import('~/modules/comfort-subscription')).ZelkoComfortSubscriptionScreen,
)

export const tariffsRoutes = (
  <>
    <Stack.Screen
      name={NAVIGATION.ZelkoComfortSubscription}
      component={ZelkoComfortSubscriptionScreen}
      initialParams={{}}
      options={{...greyBar(''), ...GREY_CARD}}
    />
    <Stack.Screen name={NAVIGATION.OffersHistoryScreen} component={NotReadyScreen} />
  </>
)
