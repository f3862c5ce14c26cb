import type {ClientInfoResponse} from '~/entities/order/client/ClientCardData'
import type {Order} from '../board/order'
import {CLIENT_NAMES} from '../board/orders/clientNames'
import {seeded} from '../board/orders/seeded'
import type {Viewer} from '../board/viewer'
import {kindOf} from './orderKinds'

const HOUR = 60 * 60

const REVIEWS = [
  {positive: true, tags: ['Вежливое общение', 'Оплата вовремя'], name: 'Сергей', date: '12 сентября'},
  {positive: true, tags: ['Точное описание задачи', 'Вежливое общение'], name: 'Наталья', date: '3 июля'},
  {positive: true, tags: ['Оплата вовремя'], name: 'Артём', date: '28 мая'},
  {positive: false, tags: ['Перенос встречи'], name: 'Елена', date: '14 марта'},
]

/** The client of an order, as the row hints: one with a first order has not confirmed the phone yet. */
export function clientOf(order: Order, {site, now}: Viewer): ClientInfoResponse {
  const random = seeded(Number(order.id))
  const kind = kindOf(order)
  const gender = CLIENT_NAMES.man.includes(order.clientName) ? 'man' : 'woman'
  const isOnline = order.status?.text === 'Клиент сейчас на связи' || random.chance(0.3)
  const isNew =
    kind === 'leadGeneration' || (kind !== 'exactPrice' && order.clientTags.includes('Первый заказ'))
  const icon = (name: string) => `${site}/uikit/icons/${name}`

  const client: ClientInfoResponse = {
    name: order.clientName,
    onlineStatus: {
      status: isOnline ? 'ONLINE' : 'OFFLINE',
      lastOnlineTs: (isOnline ? now : Math.max(order.updatedAt, now - 5 * HOUR)) * 1000,
    },
    contacts: [],
    isVerified: !isNew,
  }
  if (isNew) {
    const comfort = {
      id: 'comfort_subscription_banner',
      title: 'Вернём деньги за отклик',
      description: 'Если клиент не ответит — с подпиской «Комфорт»',
    }
    return {...client, title: 'Новый клиент', banners: [comfort]}
  }

  const reviews = REVIEWS.slice(0, kind === 'exactPrice' ? REVIEWS.length : random.between(0, REVIEWS.length))
  const tags = reviews.flatMap(review => review.tags)
  const positive = reviews.filter(review => review.positive).length
  return {
    ...client,
    avatarImage: `${site}/avatars/${gender}-${random.between(1, 12)}.png`,
    contacts: [{image: icon('24/phone.png'), title: 'Телефон подтверждён'}],
    summary: [
      {
        title: 'Телефон подтверждён',
        colorTheme: 'GREEN',
        iconUrl: icon('24/phoneCheck.png'),
        renderInOrder: true,
      },
      {
        title: `На Зелко с ${random.between(2018, 2024)} года`,
        iconUrl: icon('24/calendar.png'),
        renderInOrder: true,
      },
      {
        title: 'Обычно отвечает',
        description: 'в течение часа',
        colorTheme: 'YELLOW',
        iconUrl: icon('24/clock.png'),
      },
    ],
    reviews: {
      count: {positive, negative: reviews.length - positive},
      tags: {
        list: [...new Set(tags)].map(title => ({title, count: tags.filter(tag => tag === title).length})),
      },
      list: reviews,
    },
    buttons: [
      {
        label: 'Оставить отзыв о клиенте',
        action: {id: 'open_ke_form_modal', value: 'client_review', params: {refId: order.id}},
      },
    ],
  }
}
