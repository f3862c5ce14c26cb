/*
 * Gives the card the review that the specialist received and the one they gave, once the order's
 * stage is "done". The first comes from the profile, the second from the order history, and both
 * are found by the order's ID. Before that stage the list is empty.
 */
import type {OrderParam} from '~/entities/order/OrderRecord'
import type {Account} from '../../contract'
import {recentDayOf} from '../../dates'
import type {World} from '../../world'
import {createOrderHistory, stageOf} from '../board/createOrderHistory'
import type {Order} from '../board/order'
import {createProfiles} from '../profile/createProfiles'
import {marksOf} from './client'

/** What the two sides of a finished order have said of each other. */
export function reviewsOf(world: World, {id}: Order, account: Account): OrderParam[] {
  const history = world.use(createOrderHistory).of(account.id)
  if (stageOf(history, id) !== 'done') return []
  // May find nothing, and then the received review is left out.
  const received = world
    .use(createProfiles)
    .of(account)
    .reviews.find(({orderId}) => orderId === id)
  const given = history.reviews.get(id)
  const status = 'Клиент его не увидит'
  // The ownReview param is there either way: it shows the review given, or a button to write one.
  return [
    ...(received
      ? [
          {
            code: 'otzyv',
            label: 'Отзыв',
            details: {
              dt: new Date(received.at).toISOString(),
              val: received.mark,
              text: received.text,
              hint: 'Отзыв виден в вашей анкете',
            },
          },
        ]
      : []),
    {
      code: 'ownReview',
      label: 'Ваш отзыв о клиенте',
      details: given
        ? {status, review: {date: recentDayOf(given.at), positive: given.isPositive, tags: marksOf(given)}}
        : {status, actionKeForm: {text: 'Оставить отзыв'}},
    },
  ]
}
