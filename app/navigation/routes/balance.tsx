import {NAVIGATION} from '@vandro/rke-navigation'
import {NotReadyScreen} from '../placeholders/NotReadyScreen'
import {Stack} from '../Stack'
import {bar, barFromParams} from './options'

export const balanceRoutes = (
  <>
    <Stack.Screen
      name={NAVIGATION.FillUpBalance}
      component={NotReadyScreen}
      options={bar({title: 'Пополнить баланс'})}
    />
    <Stack.Screen name={NAVIGATION.BalanceWebView} component={NotReadyScreen} options={barFromParams()} />
    <Stack.Screen
      name={NAVIGATION.BalancePaymentDialog}
      component={NotReadyScreen}
      options={bar({title: 'Пополнение баланса'})}
    />
  </>
)
