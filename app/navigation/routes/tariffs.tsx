import {NAVIGATION} from '@vandro/rke-navigation'
import {lazyScreen} from '../lazyScreen'
import {Stack} from '../Stack'
import {GREY_CARD, greyBar} from './options'

const ZelkoComfortSubscriptionScreen = lazyScreen(
  async () => (await import('~/modules/comfort-subscription')).ZelkoComfortSubscriptionScreen,
)

const OffersHistoryScreen = lazyScreen(
  async () => (await import('~/modules/order-offers')).OffersHistoryScreenWrapper,
)

export const tariffsRoutes = (
  <>
    <Stack.Screen
      name={NAVIGATION.ZelkoComfortSubscription}
      component={ZelkoComfortSubscriptionScreen}
      options={{...greyBar(''), ...GREY_CARD}}
    />
    <Stack.Screen name={NAVIGATION.OffersHistoryScreen} component={OffersHistoryScreen} />
  </>
)
