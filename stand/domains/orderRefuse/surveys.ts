import type {OrderRefuseChoice, OrderSuitabilitySurvey} from '@vandro/network/schema.generated'

export const suitabilitySurvey: OrderSuitabilitySurvey = {
  title: 'Этот заказ вам подходит?',
  options: [
    {type: 'LIKE', title: 'Да'},
    {type: 'DISLIKE', title: 'Нет', formId: 'ORDER_NOT_SUITABLE'},
  ],
}

export const REFUSE_REASONS: OrderRefuseChoice[] = [
  {id: '1', label: 'Далеко ехать', readableCode: 'too_far'},
  {id: '2', label: 'Не устраивает цена', readableCode: 'low_price'},
  {id: '3', label: 'Нет свободного времени', readableCode: 'no_time'},
  {id: '4', label: 'Не моя услуга', readableCode: 'wrong_service'},
  {id: '5', label: 'Мало подробностей', readableCode: 'few_details'},
]
