import {noop} from '@vandro/utils'
import {getDefaultStore} from 'jotai'
import {useEffect} from 'react'
import {View} from 'react-native'
import {setOrdersBoardAtom} from '~/entities/ke-orders-entity'
import {fakePage} from '~/entities/ke-orders-entity/testing/fakePage'
import {SurveyWidgetBody} from '~/entities/survey'
import {
  Divider,
  OrdersCarousel,
  PremiumRepeatPointOrders,
  SnippetBody,
  SubscriptionEntryPointOrders,
  SurveyWidget,
} from '~/modules/orders'
import {useTheme} from '~/shared/ui/uikit'
import {sampleOrders} from '../sampleOrders'

const ORDERS = sampleOrders()

const PREMIUM = {
  title: 'Премиум-доступ к заказам',
  description: 'Клиенты увидят ваш отклик выше остальных.',
  button: 'Подключить',
  spec_ids: [],
  with_diamond: true,
}

const SURVEY = {
  title: 'Подходят ли вам заказы?',
  surveyKey: 'GALLERY_SURVEY',
  options: [
    {type: 'NEGATIVE', title: 'Нет'},
    {type: 'NEUTRAL', title: 'Не всегда'},
    {type: 'POSITIVE', title: 'Да'},
  ],
}

const OTHER_OPTIONS = [
  ['LIKE', 'DISLIKE', 'SINGLE', 'MANY'],
  ['CHECK', 'CROSS', 'COMPLETED'],
]

export default function BoardRowsPage() {
  const {colors, spaces} = useTheme()
  useEffect(() => {
    getDefaultStore().set(setOrdersBoardAtom, fakePage([{id: 'similar', type: 'CAROUSEL', snippets: ORDERS}]))
  }, [])

  return (
    <View style={{paddingTop: spaces[2], backgroundColor: colors.g200}}>
      {ORDERS.map(order => (
        <SnippetBody key={order.id} item={order} onPress={noop} />
      ))}
      <OrdersCarousel carouselId="similar" groupItemIndex={4} onPressItem={noop} />
      <Divider
        button={{label: 'Посмотреть на карте', actionType: 'OPEN_MAP'}}
        itemIndex={5}
        onPressItem={noop}
      />
      <SubscriptionEntryPointOrders data={PREMIUM} fromPage="board" withMargin onPress={noop} />
      <PremiumRepeatPointOrders title="Премиум-доступ закончился. Продлите его" onPress={noop} />
      <SurveyWidget data={SURVEY} openKeForm={noop} />
      {OTHER_OPTIONS.map((types, row) => (
        <SurveyWidgetBody
          key={types.join()}
          data={{title: 'Другие ответы', options: types.map(type => ({type}))}}
          darkContainerMode={row > 0}
        />
      ))}
    </View>
  )
}
