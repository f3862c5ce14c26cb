import type {ClientInfoResponse} from '~/entities/order/client/ClientCardData'
import type {Order} from '../board/order'
import {seeded} from '../board/orders/seeded'
import type {Viewer} from '../board/viewer'
import {clientOf as personOf} from '../chats/people'
import {kindOf} from './orderKinds'

const REVIEWS = [
  {positive: true, tags: ['Вежливое общение', 'Оплата вовремя'], name: 'Сергей', date: '12 сентября'},
  {positive: true, tags: ['Точное описание задачи', 'Вежливое общение'], name: 'Наталья', date: '3 июля'},
  {positive: true, tags: ['Оплата вовремя'], name: 'Артём', date: '28 мая'},
  {positive: false, tags: ['Перенос встречи'], name: 'Елена', date: '14 марта'},
]

/** The client of an order, as the row hints: one with a first order has not confirmed the phone yet. */
export function clientOf(
  order: Order,
  {site, history}: Viewer,
  person = personOf(order),
): ClientInfoResponse {
  const random = seeded(Number(order.id))
  const kind = kindOf(order)
  const isNew =
    kind === 'leadGeneration' || (kind !== 'exactPrice' && order.clientTags.includes('Первый заказ'))
  const icon = (name: string) => `${site}/uikit/icons/${name}`

  const client: ClientInfoResponse = {
    name: order.clientName,
    avatarImage: person.avatar && site + person.avatar,
    onlineStatus: {status: person.isOnline ? 'ONLINE' : 'OFFLINE', lastOnlineTs: person.lastOnlineTs},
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

  // The first three are good ones.
  const isPraised = order.badges.some(({label}) => label === 'Хорошие отзывы о клиенте')
  const count = isPraised ? random.between(2, 3) : random.between(0, REVIEWS.length)
  const reviews = REVIEWS.slice(0, kind === 'exactPrice' ? REVIEWS.length : count)
  const tags = reviews.flatMap(review => review.tags)
  const positive = reviews.filter(review => review.positive).length
  return {
    ...client,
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
    buttons:
      history.stages.get(order.id) === 'done' && !history.reviews.has(order.id)
        ? [
            {
              label: 'Оставить отзыв о клиенте',
              action: {id: 'open_ke_form_modal', value: 'client_review', params: {refId: order.id}},
            },
          ]
        : [],
  }
}
