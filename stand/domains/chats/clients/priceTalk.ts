import inRange from 'lodash/inRange'
import type {Order} from '../../board/order'
import {priceText} from '../../board/snippet'
import type {Talk} from './talk'

/** No time, size or year. */
const NUMBER =
  /(?<![\d:+-]|\d (?:на|[xх×]) )(\d{1,3}(?:\s?\d{3})+|\d{3})(?!\d|[:-]\d| (?:на|[xх×]) \d|\s?(?:год\p{L}*|к?г|к?вт|[мс]?м)(?!\p{L}))/giu
const NAMES_PRICE =
  /₽|\dр(?!\p{L})|руб|цен|сто(?:ит|ить|имость)|ставк|выйдет|беру|возьму|(?<!\p{L})за \d|договаривались|с вас/iu
const MOST_OVER_PRICE = 1.2
/** A longer number is a phone's. */
const MOST_EXPENSIVE = 1_000_000

/** Is paid besides the price. */
const FEE = /выезд|диагности/i

/** The price that a specialist names. Less than half of the order's is for something else, such as materials. */
function sumIn(text: string, {price}: Order) {
  if (FEE.test(text) || !(price || NAMES_PRICE.test(text))) return 0
  const numbers = [...text.matchAll(NUMBER)].map(([, digits = '']) => Number(digits.replace(/\s/g, '')))
  return numbers.find(sum => inRange(sum, price ? price.amount / 2 : 1, MOST_EXPENSIVE)) ?? 0
}

const ASKS_FOR_PRICE =
  /(?<!\p{L})цен[аыуе](?!\p{L})|итого(?!\p{L})|в итоге|стоимост|бюджет|за сколько|сколько (?:\p{L}+ )*(?:стои|платит|заплат|берём|должны)/iu

/** Then the sum is no price per hour. */
const OTHER_AMOUNT = /90|полтора|полчаса|(?:занятий|занятия|уроков|урока) |пакет|месяц/i

function priceOf({order: {price}, bidPrice, agreed: {sum}}: Talk) {
  if (sum) return `По цене как договорились: ${priceText({amount: sum, unit: price?.unit ?? '₽'})}.`
  if (bidPrice) return `По цене как вы предложили: ${bidPrice}.`
  return price ? `По цене как в заказе: ${priceText(price)}.` : 'Назовите, пожалуйста, вашу цену.'
}

function settlePrice(text: string, sum: number, talk: Talk) {
  const {order, isHired, bidPrice, agreed} = talk
  if (order.price?.unit !== '₽' && OTHER_AMOUNT.test(text)) return 'По цене договорились.'
  const isLower = !!agreed.sum && sum < agreed.sum
  if (isHired && !isLower && (agreed.sum || bidPrice)) return priceOf(talk)
  if (order.price && sum > order.price.amount * MOST_OVER_PRICE) return 'Это дороже, чем в заказе.'
  agreed.sum = sum
  return 'По цене договорились.'
}

/** What a client says to a sentence that names a price or asks for it. */
export function answerOnPrice(sentence: string, isQuestion: boolean, talk: Talk) {
  const sum = sumIn(sentence, talk.order)
  if (sum) return settlePrice(sentence, sum, talk)
  return isQuestion && ASKS_FOR_PRICE.test(sentence) ? priceOf(talk) : undefined
}
