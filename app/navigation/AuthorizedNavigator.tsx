import type {StackNavigationOptions} from '@react-navigation/stack'
import {defaultNavigationOptions, NAVIGATION} from '@vandro/rke-navigation'
import {accountRoutes} from './routes/account'
import {appInfoRoutes} from './routes/appInfo'
import {balanceRoutes} from './routes/balance'
import {bidsRoutes} from './routes/bids'
import {chatsRoutes} from './routes/chats'
import {educationRoutes} from './routes/education'
import {filtersRoutes} from './routes/filters'
import {formsRoutes} from './routes/forms'
import {gameRoutes} from './routes/game'
import {mapRoutes} from './routes/map'
import {KEEP_COVERED_SCREENS, NO_HEADER} from './routes/options'
import {orderRoutes} from './routes/order'
import {portalRoute} from './routes/portal'
import {portfolioRoutes} from './routes/portfolio'
import {settingsRoutes} from './routes/settings'
import {specialtiesRoutes} from './routes/specialties'
import {statisticsRoutes} from './routes/statistics'
import {subscriptionsRoutes} from './routes/subscriptions'
import {supportRoutes} from './routes/support'
import {tariffsRoutes} from './routes/tariffs'
import {webViewRoutes} from './routes/webView'
import {Stack} from './Stack'
import {TabsNavigator} from './tabs/TabsNavigator'

// Without a `presentation` of its own, a screen over a portal's window would slide in as a modal one.
const screenOptions = {
  ...defaultNavigationOptions,
  ...KEEP_COVERED_SCREENS,
  presentation: 'card',
} satisfies StackNavigationOptions

/** The signed-in app: the tabs, and every other screen over them. */
export function AuthorizedNavigator() {
  return (
    <Stack.Navigator initialRouteName={NAVIGATION.TabNavigator} screenOptions={screenOptions}>
      <Stack.Screen name={NAVIGATION.TabNavigator} component={TabsNavigator} options={NO_HEADER} />
      {appInfoRoutes}
      {balanceRoutes}
      {bidsRoutes}
      {chatsRoutes}
      {educationRoutes}
      {filtersRoutes}
      {formsRoutes}
      {gameRoutes}
      {mapRoutes}
      {orderRoutes}
      {portfolioRoutes}
      {settingsRoutes}
      {accountRoutes}
      {specialtiesRoutes}
      {statisticsRoutes}
      {subscriptionsRoutes}
      {supportRoutes}
      {tariffsRoutes}
      {webViewRoutes}
      {portalRoute}
    </Stack.Navigator>
  )
}
