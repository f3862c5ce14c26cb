import type {Account} from '../../contract'
import type {World} from '../../world'
import {createOrderHistory, stageOf} from '../board/createOrderHistory'
import {createOrders} from '../board/createOrders'
import type {Booking} from '../board/orders/Specialty'
import {moveDeal, openOrderChats, showDeal} from '../messenger/orderChats'
import {createProfiles} from '../profile/createProfiles'
import {createOffers, type Offer, priceOf, startOf} from './createOffers'

/** What the client reads of an offer. */
function offerText(offer: Offer) {
  const {START_TIME: time, DESCRIPTION: work, WARRANTY: warranty} = offer.details
  const start = startOf(offer)
  return [
    `Вы предложили условия работы: ${priceOf(offer).toLocaleString('ru-RU')} ₽`,
    start && `Начало: ${start}${time ? ` в ${time}` : ''}`,
    work && `Что входит: ${work}`,
    warranty && `Гарантия: ${warranty}`,
  ]
    .filter(Boolean)
    .join('\n')
}

/** A second offer takes the place of the first, in the chat too. */
export function sendOffer(world: World, account: Account, orderId: string, details: Offer['details']) {
  const offer = world.use(createOffers).send(account.id, orderId, details)
  openOrderChats(world, account, orderId)
  showDeal(world, account, orderId, offerText(offer))
  return offer
}

/** The offer that the client hasn't answered yet. */
export function offerToAnswer(world: World, account: Account, orderId: string) {
  const offer = world.use(createOffers).onOrder(account.id, orderId)
  const {isTakenByAnother} = world.use(createOrderHistory).of(account.id)
  return offer?.stage === 'sent' && !isTakenByAnother(orderId) ? offer : undefined
}

/** The client agrees to the conditions and pays, which the marketplace holds until the work is done. */
export function acceptOffer(world: World, account: Account, offer: Offer) {
  offer.stage = 'held'
  const {orderId} = offer
  // A quick specialist may have reported the work as done before the client has read the offer.
  if (!orderId || stageOf(world.use(createOrderHistory).of(account.id), orderId) === 'done') return
  const news = 'Клиент принял условия и внёс оплату. Можно начинать работу.'
  moveDeal(world, account, orderId, 'inWork', news)
}

const WORK_PRAISE = [
  'Всё сделано хорошо и вовремя. Спасибо!',
  'Договорились быстро, результатом довольны. Рекомендую.',
  'Аккуратная работа, и цена та, о которой говорили.',
  'Обращаемся не последний раз. Спасибо!',
  'На все вопросы сразу есть ответ, после работы чисто.',
]
const PRAISE: Record<Booking, string[]> = {
  visit: WORK_PRAISE,
  project: WORK_PRAISE,
  lessons: [
    'Понятные объяснения, занимаемся дальше.',
    'Уже после первых занятий стало легче. Спасибо!',
    'Всё по делу, и скучно не бывает. Рекомендую.',
    'Нашли подход, и оценки это показывают.',
  ],
}

/** The client takes the work over, which pays the offer out, and reviews the specialist. */
export function acceptWork(world: World, account: Account, orderId: string) {
  const order = world.use(createOrders).byId(orderId)
  if (!order) return
  const offer = world.use(createOffers).onOrder(account.id, orderId)
  if (offer) offer.stage = 'done'
  const {reviews} = world.use(createProfiles).of(account)
  const praise = PRAISE[order.specialty.booking]
  const review = {mark: 5, text: praise[reviews.length % praise.length] ?? '', at: Date.now()}
  reviews.unshift({...review, orderId, client: order.client.name, subject: order.title})
  showDeal(world, account, orderId, 'Клиент принял работу и оставил отзыв: 5 из 5. Он уже в вашей анкете.')
}
