import {NAVIGATION} from '@vandro/rke-navigation'
import {lazyScreen} from '../lazyScreen'
import {Stack} from '../Stack'
import {bar, barFromParams} from './options'

const balance = () => import('~/modules/balance')

export const BalanceScreen = lazyScreen(async () => (await balance()).BalanceScreen)
const BalanceWebViewScreen = lazyScreen(async () => (await balance()).BalanceWebViewScreen)
const PaymentFreeInputScreen = lazyScreen(async () => (await balance()).PaymentFreeInputScreen)

export const balanceRoutes = (
  <>
    <Stack.Screen
      name={NAVIGATION.FillUpBalance}
      component={BalanceScreen}
      options={bar({title: 'Пополнить баланс'})}
    />
    <Stack.Screen
      name={NAVIGATION.BalanceWebView}
      component={BalanceWebViewScreen}
      options={barFromParams()}
    />
    <Stack.Screen
      name={NAVIGATION.BalancePaymentDialog}
      component={PaymentFreeInputScreen}
      options={bar({title: 'Пополнение баланса'})}
    />
  </>
)
