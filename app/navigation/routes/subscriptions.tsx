import type {StackNavigationOptions} from '@react-navigation/stack'
import {NAVIGATION} from '@vandro/rke-navigation'
import {TOKENS} from '~/shared/ui/uikit/tokens/TOKENS'
import {COLORS} from '~/shared/ui/uikit-rke/colors/COLORS'
import {Typography} from '~/shared/ui/uikit-rke/styles/Typography'
import {lazyScreen} from '../lazyScreen'
import {Stack} from '../Stack'
import {WebViewScreen} from './webView'

const ProfileSubscriptionsScreen = lazyScreen(
  async () => (await import('~/modules/subscriptions')).ProfileSubscriptionsScreen,
)
const PremiumSubscriptionScreen = lazyScreen(
  async () => (await import('~/modules/subscriptions')).PremiumSubscriptionScreen,
)
const AutoSelectionPage = lazyScreen(async () => (await import('~/modules/subscriptions')).AutoSelectionPage)
const SpecialitySelectorScreen = lazyScreen(
  async () => (await import('~/modules/subscriptions')).SpecialitySelectorScreen,
)

const {colors} = TOKENS

const subscriptionsScreensOptions: StackNavigationOptions = {
  headerStyle: {backgroundColor: COLORS.purple500},
  headerTintColor: 'white',
  headerTitleStyle: {...Typography.title.m.bold, color: COLORS.g100},
}

const premiumSubscriptionScreenOptions: StackNavigationOptions = {
  headerStyle: {backgroundColor: colors.g500},
  headerShadowVisible: false,
  headerTintColor: colors.g100,
}

const premiumSpecialityScreenOptions = {...premiumSubscriptionScreenOptions, title: 'Мои специальности'}

const autoSelectionScreenOptions = {headerStyle: {backgroundColor: colors.g280}}

export const subscriptionsRoutes = (
  <>
    <Stack.Screen
      name={NAVIGATION.ProfileSubscriptions}
      component={ProfileSubscriptionsScreen}
      options={subscriptionsScreensOptions}
    />
    <Stack.Screen
      name={NAVIGATION.ProfileSubscriptionsTerms}
      component={WebViewScreen}
      options={({route}) => ({...subscriptionsScreensOptions, title: route.params.title})}
    />
    <Stack.Screen
      name={NAVIGATION.PremiumSubscriptions}
      component={PremiumSubscriptionScreen}
      options={premiumSubscriptionScreenOptions}
    />
    <Stack.Screen
      name={NAVIGATION.AutoSelection}
      component={AutoSelectionPage}
      options={autoSelectionScreenOptions}
    />
    <Stack.Screen
      name={NAVIGATION.PremiumSubscriptionsSpecialities}
      component={SpecialitySelectorScreen}
      options={premiumSpecialityScreenOptions}
    />
  </>
)
