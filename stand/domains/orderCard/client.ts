/*
 * Describes the client of an order for a specialist's view of the card. A client who is new or
 * comes from lead generation gets a short card until a specialist has been chosen; otherwise the
 * card joins reviews written in this world with invented earlier ones. The invented part is drawn
 * from a generator seeded by the client's orders, so it is the same at each call and for each
 * viewer. Only the buttons and the choice between the two cards depend on more than the client and
 * the order.
 */
import countBy from 'lodash/countBy'
import type {ClientInfoResponse} from '~/entities/order/client/ClientCardData'
import type {Caller} from '../../contract'
import {recentDayOf} from '../../dates'
import type {World} from '../../world'
import {type ClientReview, createOrderHistory, hasChosen, stageOf} from '../board/createOrderHistory'
import {createOrders} from '../board/createOrders'
import type {Order} from '../board/order'
import {isNewcomer} from '../board/orders/marks'
import {type Random, seeded} from '../board/orders/seeded'
import {viewerOf} from '../board/viewer'
import {kindOf} from './orderKinds'

const AUTHORS = [
  'Сергей',
  'Наталья',
  'Артём',
  'Елена',
  'Виталий',
  'Инна',
  'Роман',
  'Лидия',
  'Глеб',
  'Раиса',
  'Фёдор',
]
/**
 * Runs from the latest month back, since earlierReviews takes them from the front and the list
 * should begin with the newest. Its length is also the greatest number of earlier reviews.
 */
const MONTHS = ['сентября', 'июля', 'мая', 'марта']
const PRAISE = [
  ['Вежливое общение', 'Оплата вовремя'],
  ['Точное описание задачи', 'Вежливое общение'],
  ['Оплата вовремя'],
  ['Точное описание задачи'],
]

/** The first three are good ones. */
const earlierReviews = (count: number, random: Random) =>
  MONTHS.slice(0, count).map((month, index) => ({
    positive: index < 3,
    tags: index < 3 ? random.pick(PRAISE) : ['Перенос встречи'],
    name: random.pick(AUTHORS),
    date: `${random.between(1, 28)} ${month}`,
  }))

/** A review has room for marks only, so its text stands among them. */
export const marksOf = ({tags, text}: ClientReview) => [...tags, ...(text ? [`«${text}»`] : [])]

/** The client of an order, with what every specialist has said of them. */
export function clientOf(world: World, order: Order, caller: Caller): ClientInfoResponse {
  const {site, history} = viewerOf(world, caller)
  const {client: person} = order
  const icon = (name: string) => `${site}/uikit/icons/${name}`
  const client: ClientInfoResponse = {
    name: person.name,
    avatarImage: person.avatar && site + person.avatar,
    onlineStatus: {status: person.isOnline ? 'ONLINE' : 'OFFLINE', lastOnlineTs: person.lastOnlineTs},
    contacts: [],
    isVerified: true,
  }

  // The first order of Marina's board has a client with all that can be shown of one.
  const showsAllReviews = kindOf(order) === 'exactPrice'
  // The order that shows everything is exempt, even if its client would otherwise count as a
  // newcomer.
  const isFirstOrder = !showsAllReviews && isNewcomer(order)
  // The phone is confirmed at the latest when a specialist is chosen.
  if ((isFirstOrder || kindOf(order) === 'leadGeneration') && !hasChosen(history, order.id)) {
    const comfort = {
      id: 'comfort_subscription_banner',
      title: 'Отклики дешевле',
      description: 'С подпиской «Комфорт»',
    }
    // Returns before any reviews are gathered, so this card has neither a summary nor reviews.
    return {...client, isVerified: false, title: 'Новый клиент', banners: [comfort]}
  }

  // Clients are matched as objects and not by name, so two people with the same name don't share
  // reviews. This relies on all orders of a client holding the same object.
  const orders = world
    .use(createOrders)
    .all()
    .filter(other => other.client === person)
  const latest = world.use(createOrderHistory).reviewsOn(orders.map(({id}) => id))
  // By the lowest number: orders that come, or come again, change nothing that was told of their client.
  const random = seeded(Math.min(...orders.map(({id}) => Number(id))))
  const isPraised = orders.some(({badges}) => badges.some(({label}) => label === 'Хорошие отзывы о клиенте'))
  // A praised client gets 2 or 3 earlier reviews, all of them good, as only the fourth is a bad
  // one. Others get 0 to 4. Draws from random come in a fixed sequence, so adding or moving one
  // changes the reviews and the year that follow it.
  const count = isPraised ? random.between(2, 3) : random.between(0, MONTHS.length)
  const earlier = isFirstOrder ? [] : earlierReviews(showsAllReviews ? MONTHS.length : count, random)
  // Reviews written in this world go before the invented ones.
  const reviews = [
    ...latest.map(review => ({
      positive: review.isPositive,
      tags: marksOf(review),
      name: review.author,
      date: recentDayOf(review.at),
    })),
    ...earlier,
  ]
  // Counts the plain tags and not the result of marksOf, so a review's quoted text shows in the
  // review itself but not in the totals. Tags ['Оплата вовремя'] and ['Вежливое общение', 'Оплата
  // вовремя'] give 2 and 1.
  const tags = countBy([...latest, ...earlier].flatMap(review => review.tags))
  // Counted over both sources together; the negative count below is the remainder, so the two add
  // up to the length of the list.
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
        title: isFirstOrder ? 'На Зелко впервые' : `На Зелко с ${random.between(2018, 2024)} года`,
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
      tags: {list: Object.entries(tags).map(([title, count]) => ({title, count}))},
      list: reviews,
    },
    buttons:
      stageOf(history, order.id) === 'done' && !history.reviews.has(order.id)
        ? [
            {
              label: 'Оставить отзыв о клиенте',
              action: {id: 'open_ke_form_modal', value: 'client_review', params: {refId: order.id}},
            },
          ]
        : [],
  }
}
