import {NAVIGATION} from '@vandro/rke-navigation'
import {NotReadyScreen} from '../placeholders/NotReadyScreen'
import {NotReadyScreenWithBack} from '../placeholders/NotReadyScreenWithBack'
import {Stack} from '../Stack'
import {bar, barFromParams, NO_HEADER} from './options'

export const bidsRoutes = (
  <>
    <Stack.Screen name={NAVIGATION.BidOrderForChat} component={NotReadyScreen} />
    <Stack.Screen name={NAVIGATION.BidOrder} component={NotReadyScreenWithBack} options={NO_HEADER} />
    <Stack.Screen
      name={NAVIGATION.OrderPpkForm}
      component={NotReadyScreen}
      options={barFromParams({title: 'Плата за контакт'})}
    />
    <Stack.Screen
      name={NAVIGATION.OrderBidTemplates}
      component={NotReadyScreen}
      options={bar({title: 'Шаблоны'})}
    />
    <Stack.Screen name={NAVIGATION.OrderBidTemplateEdit} component={NotReadyScreen} />
  </>
)
