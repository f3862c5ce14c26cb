import {NAVIGATION} from '@vandro/rke-navigation'
import {lazyScreen} from '../lazyScreen'
import {Stack} from '../Stack'
import {bar, NO_HEADER} from './options'

const loadBids = () => import('~/modules/bids')

const BidOrderForChat = lazyScreen(async () => (await loadBids()).BidOrderForChat)
const OrderBidFormScreen = lazyScreen(async () => (await loadBids()).OrderBidFormScreen)
const OrderPpkFormScreen = lazyScreen(async () => (await loadBids()).OrderPpkFormScreen)
const OrderBidTemplatesScreen = lazyScreen(async () => (await loadBids()).OrderBidTemplatesScreen)
const TemplateFormScreen = lazyScreen(async () => (await loadBids()).TemplateFormScreen)

export const bidsRoutes = (
  <>
    <Stack.Screen name={NAVIGATION.BidOrderForChat} component={BidOrderForChat} options={NO_HEADER} />
    <Stack.Screen name={NAVIGATION.BidOrder} component={OrderBidFormScreen} options={NO_HEADER} />
    <Stack.Screen name={NAVIGATION.OrderPpkForm} component={OrderPpkFormScreen} />
    <Stack.Screen
      name={NAVIGATION.OrderBidTemplates}
      component={OrderBidTemplatesScreen}
      options={bar({title: 'Шаблоны'})}
    />
    <Stack.Screen name={NAVIGATION.OrderBidTemplateEdit} component={TemplateFormScreen} />
  </>
)
