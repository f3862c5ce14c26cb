import type {Badge} from '../order'

export const URGENT: Badge = {id: '1', imageKey: 'BOLT', label: 'Срочно'}

export const BADGES: Badge[] = [
  {id: '2', imageKey: 'FIRE', label: 'Мало откликов'},
  {id: '3', imageKey: 'PERCENT', label: 'Скидка на отклик'},
  {id: '4', imageKey: 'PHONE', label: 'Можно позвонить'},
  {id: '5', imageKey: 'GREEN_STAR', label: 'Хорошие отзывы о клиенте'},
  {id: '6', imageKey: 'RED_SIGN', label: 'Постоянный клиент'},
  {id: '7', imageKey: 'GREEN_PAYMENT', label: 'Оплата картой'},
  {id: '8', imageKey: 'RUB_CIRCLE_SOLID', label: 'Возврат за отклик'},
  {id: '9', imageKey: 'ROCKET_SOLID', label: 'Быстро отвечает'},
]

export const STATUSES = [
  {text: 'Клиент сейчас на связи', color: '#2EB518'},
  {text: 'Ждёт предложений', color: '#FFB800'},
  {text: 'Уже откликнулись 4 специалиста', color: '#999999'},
]

export const CLIENT_TAGS = ['Первый заказ', 'Больше пяти заказов', 'Оставляет отзывы']

/** The badges that a tag or a status denies: a newcomer has no past here, and four bids are not few. */
const DENIED: Record<string, string[]> = {
  'Первый заказ': ['Хорошие отзывы о клиенте', 'Постоянный клиент', 'Быстро отвечает'],
  'Уже откликнулись 4 специалиста': ['Мало откликов'],
}

export const agreesWith =
  (said: string[]) =>
  ({label}: Badge) =>
    !said.some(text => DENIED[text]?.includes(label))

export const NOTICES = ['Скоро закроется', 'Клиент выбирает специалиста']
export const HEADER_ICONS = ['PREMIUM', 'SUBSCRIPTION']
