import {plural} from '@vandro/utils/plural'
import type {Badge, Order} from '../order'

export const URGENT: Badge = {id: '1', imageKey: 'BOLT', label: 'Срочно'}

export const BADGES: Badge[] = [
  {id: '5', imageKey: 'GREEN_STAR', label: 'Хорошие отзывы о клиенте'},
  {id: '6', imageKey: 'RED_SIGN', label: 'Постоянный клиент'},
  {id: '7', imageKey: 'GREEN_PAYMENT', label: 'Оплата картой'},
  {id: '8', imageKey: 'RUB_CIRCLE_SOLID', label: 'Возврат за отклик'},
  {id: '9', imageKey: 'ROCKET_SOLID', label: 'Быстро отвечает'},
]
const FEW_ANSWERS: Badge = {id: '2', imageKey: 'FIRE', label: 'Мало откликов'}

const FIRST_ORDER = 'Первый заказ'
export const REGULAR = 'Больше пяти заказов'
export const CLIENT_TAGS = [FIRST_ORDER, REGULAR, 'Оставляет отзывы']

/** Has never been here before. */
export const isNewcomer = ({clientTags}: Pick<Order, 'clientTags'>) => clientTags.includes(FIRST_ORDER)

/** Who asks for the first time has no past here. */
const DENIED_BY_FIRST_ORDER = ['Хорошие отзывы о клиенте', 'Постоянный клиент', 'Быстро отвечает']

export const agreesWith =
  (clientTags: string[]) =>
  ({label}: Badge) =>
    !(isNewcomer({clientTags}) && DENIED_BY_FIRST_ORDER.includes(label))

const MANY_ANSWERS = 4

export const hasFewAnswers = ({answers}: Order) => answers < 2

/** An order that nobody has answered says so by its status, and whoever has answered need not know. */
export const badgesOf = (order: Order, canAnswer = true) => [
  ...(order.answers === 1 && canAnswer ? [FEW_ANSWERS] : []),
  ...order.badges,
]

/** What an order says of itself to who has nothing to do with it yet. */
export function openStatusOf({answers, client}: Order) {
  if (client.isOnline) return {text: 'Клиент сейчас на связи', color: '#2EB518'}
  if (answers === 0) return {text: 'Ждёт предложений', color: '#FFB800'}
  if (answers < MANY_ANSWERS) return undefined
  const [have, specialists] = [
    plural(answers, 'откликнулся', 'откликнулись', 'откликнулись'),
    plural(answers, 'специалист', 'специалиста', 'специалистов'),
  ]
  return {text: `Уже ${have} ${answers} ${specialists}`, color: '#999999'}
}

export const NOTICES = ['Скоро закроется', 'Клиент выбирает специалиста']
export const HEADER_ICONS = ['PREMIUM', 'SUBSCRIPTION']
