import inRange from 'lodash/inRange'
import {priceText} from '../../board/snippet'
import {sumsInFigures} from './figures'
import type {Talk} from './talk'

/** No time, size or year. */
const NUMBER =
  /(?<![\d:.+-]|\d (?:на|[xх×]) )(\d{1,3}(?:\s?\d{3})+|\d{3})(?!\d|[:-]\d| (?:на|[xх×]) \d|\s?(?:год\p{L}*|к?г|к?вт|[мс]?м)(?!\p{L}))/giu
const NAMES_PRICE =
  /₽|\d ?р(?!\p{L})|руб|цен|сто(?:ит|ить|имость)|ставк|выйдет|беру|возьму|(?<!\p{L})за \d|договаривались|с вас|\d (?:в|за) (?:час|занятие|урок)/iu
const MOST_OVER_PRICE = 1.2
const TOO_MUCH = 'Это дороже, чем в заказе.'
/** A longer number is a phone's. */
const MOST_EXPENSIVE = 1_000_000

/** Is paid besides the price. */
const FEE =
  /(?<!с |без |включая |со всеми )(?:выезд|материал)|диагности|пробн|смесител|сифон|кран(?!\p{L})|учебник|розетк|кабел|автомат|запчаст|детал|купил|предоплат|аванс|задат/iu
const IS_FOR_WORK = /сделаю|возьму|беру|работ[аыу]|дешевле|стоимость|готов/i
const ASKS_FOR_SUM = 'Назовите, пожалуйста, вашу цену.'

/**
 * The price that a specialist names, and the words around it. Less than half of the order's is for something else, such as
 * materials.
 */
function sumIn(text: string, {order: {price}, said}: Talk) {
  if (!(price || NAMES_PRICE.test(text) || said.at(-1)?.endsWith(ASKS_FOR_SUM))) return
  const sums = text
    .split(/, /)
    .flatMap(words =>
      [...words.matchAll(NUMBER)].map(([, digits = '']) => ({words, sum: Number(digits.replace(/\s/g, ''))})),
    )
  const found = sums.find(
    ({words, sum}) =>
      !FEE.test(words) &&
      inRange(sum, price && !IS_FOR_WORK.test(text) ? price.amount / 2 : 1, MOST_EXPENSIVE),
  )
  return found && {...found, words: sums.length > 1 ? found.words : text}
}

const ASKS_FOR_PRICE =
  /^\D{0,5}сколько\?|(?<!\p{L})цен[аыуе](?!\p{L})|итого(?!\p{L})|в итоге|стоимост|бюджет|сумм[аеуы](?!\p{L})|за сколько|сколько за|сколько (?:\p{L}+ )*(?:стои|платит|заплат|берём|должны)/iu

/** Of what a sum buys, if that is neither an hour nor all of the work. */
const OTHER_AMOUNT =
  /(?<![\p{L}\d]|(?<!\p{L})(?:в|к|с|до|после) )(?:(?!60 |1 )\d+ минут|(?:[2-4]|полтора|два|три|четыре) часа|(?:\d+|дв[ае]|три|четыре|пять|десять) (?:заняти[йя]|урок(?:а|ов))|полчаса|месяц|пакет)(?!\p{L})/iu

/** "Скидка 10%" and "скину 300 рублей". */
const DISCOUNT =
  /(?:скидк|скин|уступ|сброш)\D*?(\d{1,2}(?= ?%| процент)|\d{3,5})|на (\d{3,5})\D*(?:дешевле|меньше)/iu
const SURCHARGE =
  /(?:(?<!\p{L})доплат|сверху|дополнительно|добав|ещё)\D*?(\d{3,5})|на (\d{3,5})\D*(?:дороже|больше)/iu

function priceOf({order: {price}, bidPrice, agreed}: Talk) {
  if (agreed.price) return `По цене как договорились: ${agreed.price}.`
  if (bidPrice) return `По цене как вы предложили: ${bidPrice}.`
  return price ? `По цене как в заказе: ${priceText(price)}.` : ASKS_FOR_SUM
}

/** Of "90 минут" and the like. A package may cost what it will. */
const hoursIn = (amount: string) =>
  Number(/\d+(?= минут)/.exec(amount)) / 60 || (/полтора/i.test(amount) ? 1.5 : Number.POSITIVE_INFINITY)

function settlePrice({words, sum}: {words: string; sum: number}, talk: Talk) {
  const {order, isHired, bidPrice, agreed} = talk
  if (agreed.price?.startsWith(priceText({amount: sum, unit: '₽'}))) return priceOf(talk)
  const [amount] = OTHER_AMOUNT.exec(words) ?? []
  if (amount && (order.price ? order.price.unit !== '₽' : order.specialty.booking === 'lessons')) {
    if (order.price && sum / hoursIn(amount) > order.price.amount * MOST_OVER_PRICE) return TOO_MUCH
    agreed.price = `${priceText({amount: sum, unit: '₽'})} за ${amount.toLowerCase()}`
    return 'По цене договорились.'
  }
  const isLower = !!agreed.sum && sum < agreed.sum
  if (isHired && !isLower && (agreed.sum || bidPrice)) return priceOf(talk)
  if (order.price && sum > order.price.amount * MOST_OVER_PRICE) return TOO_MUCH
  agree(sum, talk)
  return 'По цене договорились.'
}

function agree(sum: number, {order, agreed}: Talk) {
  agreed.sum = sum
  agreed.price = priceText({amount: sum, unit: order.price?.unit ?? '₽'})
}

/** The new price, where the old one is known. */
function changePrice(text: string, talk: Talk) {
  const numberIn = (found: RegExpExecArray | null) => Number(found?.[1] ?? found?.[2] ?? 0)
  const off = numberIn(DISCOUNT.exec(text)) || -numberIn(SURCHARGE.exec(text))
  const {order, agreed, bidPrice = ''} = talk
  const [, bid = ''] = /^([\d\s]+)\D*$/.exec(bidPrice) ?? []
  const sum = agreed.sum ?? (Number(bid.replace(/\s/g, '')) || order.price?.amount)
  if (!off) return
  if (!sum || off > sum / 2) return 'Спасибо!'
  agree(Math.round(off > 0 && off < 100 ? sum * (1 - off / 100) : sum - off), talk)
  return `${off > 0 ? 'Спасибо!' : 'Хорошо.'} Тогда ${agreed.price}.`
}

/** What a client says to a sentence that names a price or asks for it. */
export function answerOnPrice(said: string, isQuestion: boolean, talk: Talk) {
  const sentence = sumsInFigures(said)
  const change = changePrice(sentence, talk)
  if (change) return change
  const sum = sumIn(sentence, talk)
  if (sum) return settlePrice(sum, talk)
  return isQuestion && ASKS_FOR_PRICE.test(sentence) ? priceOf(talk) : undefined
}
