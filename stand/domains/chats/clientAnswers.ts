/*
 * Turns a specialist's message into the client's draft answer by matching Russian words. answerOf
 * splits the text into sentences, and answersTo collects from each what there is to say on time,
 * price and other topics. The parts are stripped of repeats and joined, or answerWithoutTopic
 * steps in when there are none. Whatever gets settled is written to talk.agreed, so a chat needs
 * the same object for each of its messages, in their order, while adding the answers to said is
 * left to the caller.
 */
import inRange from 'lodash/inRange'
import uniq from 'lodash/uniq'
import type {Order} from '../board/order'
import {badgesOf} from '../board/orders/marks'
import {priceText} from '../board/snippet'
import type {Draft, Message} from './chat'
import {asksForTime, chooseDay, freeHours, hasTime, isHourOpen, proposesTime, timeOf} from './meetingTime'

/** What a client and a specialist have settled in their chat. */
export interface Agreement {
  /** The specialist's message that named the time, or the day that the client has chosen. */
  time?: {messageId: string; isHourOpen: boolean} | {day: string}
  /**
   * Written by settlePrice alone, and never 0, for that function runs only when sumIn has found a
   * sum.
   */
  sum?: number
}

interface Talk {
  order: Order
  /** Whether this specialist has got the order. */
  isHired: boolean
  /** As the order's card shows it. */
  bidPrice?: string
  agreed: Agreement
  /** Of the client, oldest first. */
  said: string[]
}

const isAtHome = ({places}: Order) => places.includes('client')

/**
 * The same flat for whoever comes, and told only to who has got the order. Each of three entrances has eight floors of
 * four flats.
 */
export function doorOf({order, isHired}: Pick<Talk, 'order' | 'isHired'>) {
  if (!isAtHome(order))
    return order.places.includes('remote') ? 'Дистанционно, программа любая.' : 'Приеду к вам.'
  if (!isHired) return 'Подъезд и квартиру напишу перед встречей.'
  // Remainders go from 0 to 95, so flats go from 1 to 96. For the id 84010437 the remainder is 69:
  // flat 70, entrance 1 + floor(69 / 32) = 3, floor 1 + floor(5 / 4) = 2. An id that isn't a
  // number would put NaN into all three.
  const flat = 1 + (Number(order.id) % 96)
  const [entrance, floor] = [1 + Math.floor((flat - 1) / 32), 1 + Math.floor(((flat - 1) % 32) / 4)]
  return `Подъезд ${entrance}, этаж ${floor}, квартира ${flat}. Домофон работает.`
}

/** No time, size or year. */
const NUMBER =
  /(?<![\d:+-]|\d (?:на|[xх×]) )(\d{1,3}(?:\s?\d{3})+|\d{3})(?!\d|[:-]\d| (?:на|[xх×]) \d|\s?(?:год\p{L}*|к?г|к?вт|[мс]?м)(?!\p{L}))/giu
/**
 * Matters only for an order without a price, where a bare number could be of anything. Word edges
 * are checked with \p{L} and the u flag, since \b knows no Cyrillic letters.
 */
const NAMES_PRICE =
  /₽|\dр(?!\p{L})|руб|цен|сто(?:ит|ить|имость)|ставк|выйдет|беру|возьму|(?<!\p{L})за \d|договаривались|с вас/iu
/**
 * For an order of 1500 the limit is 1800, and 1800 itself still passes.
 */
const MOST_OVER_PRICE = 1.2
/** A longer number is a phone's. */
const MOST_EXPENSIVE = 1_000_000

/** Is paid besides the price. */
const FEE = /выезд|диагности/i

/** The price that a specialist names. Less than half of the order's is for something else, such as materials. */
function sumIn(text: string, {price}: Order) {
  if (FEE.test(text) || !(price || NAMES_PRICE.test(text))) return 0
  // A sum has at least three digits: "1 500" becomes 1500, while the "90" of "90 минут" and both
  // sides of "2000 х 600" are passed over. matchAll works on a copy of the pattern, so its g flag
  // leaves no position behind for the next text.
  const numbers = [...text.matchAll(NUMBER)].map(([, digits = '']) => Number(digits.replace(/\s/g, '')))
  // The lower bound is included and the upper one isn't. The first number that fits wins: with an
  // order of 1500, "доставка 300, работа 1600" gives 1600, as 300 is below 750. The 0 for no sum
  // counts as false in answersTo.
  return numbers.find(sum => inRange(sum, price ? price.amount / 2 : 1, MOST_EXPENSIVE)) ?? 0
}

/**
 * Other words may stand in between: "сколько вы готовы заплатить" asks for the price, "сколько
 * метров кабеля нужно" doesn't.
 */
const ASKS_FOR_PRICE =
  /(?<!\p{L})цен[аыуе](?!\p{L})|стоимост|бюджет|сколько (?:\p{L}+ )*(?:стои|платит|заплат|берём)/iu

/** Then the sum is no price per hour. */
const OTHER_AMOUNT = /90|полтора|полчаса|(?:занятий|занятия|уроков|урока) |пакет|месяц/i

/**
 * What was settled in the chat goes before the specialist's bid, and the bid before the order's
 * own price.
 */
function priceOf({order: {price}, bidPrice, agreed: {sum}}: Talk) {
  if (sum) return `По цене как договорились: ${sum.toLocaleString('ru')} ₽.`
  if (bidPrice) return `По цене как вы предложили: ${bidPrice}.`
  return price ? `По цене как в заказе: ${priceText(price)}.` : 'Назовите, пожалуйста, вашу цену.'
}

function addressOf({order, isHired}: Talk) {
  const {district, address} = order.location
  return isAtHome(order)
    ? `${district.name}, ${address}. ${doorOf({order, isHired})}`
    : doorOf({order, isHired})
}

/**
 * An answer of undefined means that the topic doesn't suit this order, and counts the same as
 * words that weren't found.
 */
type Topic = [words: RegExp, answer: (talk: Talk) => string | undefined]

const CALL = /телефон|созвон|позвон/i

/**
 * Each topic that matches adds its part, in this order, so one sentence can get several answers.
 */
const QUESTIONS: Topic[] = [
  [/вас зовут|к вам обращаться/i, ({order}) => `Меня зовут ${order.client.name}.`],
  [/актуал|ещё ищете|в силе/i, ({isHired}) => (isHired ? 'Да, всё в силе.' : 'Да, ещё ищу.')],
  [
    /налич|переводом|картой|на карту|расплат|как (?:\p{L}+ )*(?:о?плати|оплат)/iu,
    ({order}) =>
      badgesOf(order).some(({label}) => /карт/i.test(label))
        ? 'Картой, как в заказе.'
        : 'Как вам удобнее: наличными или переводом.',
  ],
  [
    /адрес|где вы (?:жив|наход)|куда (?:мне|при|подъ|ехать)|(?<!\p{L})(?:район|метро)(?!\p{L})|вас найти/iu,
    addressOf,
  ],
  [
    /(?<!\p{L})ко мне|в офис|где (?:\p{L}+ )?(?:буд|заним|встре|удобн)|у (?:вас|меня)(?: дома| или)|онлайн|дистанц|очно|zoom|skype|зум|скайп|видеосвяз/iu,
    ({order, isHired}) => (isAtHome(order) ? 'Лучше у меня дома.' : doorOf({order, isHired})),
  ],
  [/ссылк/i, ({order}) => (isAtHome(order) ? undefined : 'Пришлите, пожалуйста, вашу перед началом.')],
  [/этаж|номер квартир|как\S+ квартир|квартира\?|подъезд|домофон/i, doorOf],
  [
    /встретите?(?!\p{L})|дома (?:буд|кто)|(?:буд\S+|кто-\S+) дома/iu,
    ({order}) => (isAtHome(order) ? 'Вас встретят.' : undefined),
  ],
  [/фото|видео(?!с)|снимок|снимки/i, () => 'Фото прислать не смогу.'],
  [/(?<!\p{L})вы (?:тут|здесь|на связи)|прочитали|не отвечаете/iu, () => 'Я здесь.'],
]

/**
 * Once said holds this as a whole message, putOff returns nothing, and questions without a topic
 * are left unanswered.
 */
const OPENS = 'Открываю!'

const STATEMENTS: Topic[] = [
  [/опазд|опозд|задерж/i, () => 'Ничего страшного, спасибо, что предупредили.'],
  [/на месте|внизу|у подъезда|откройте/i, ({order}) => (isAtHome(order) ? OPENS : undefined)],
  [
    /подъехал|приехал|подъезжаю|выезжаю|выехал|(?<!\p{L})еду(?!\p{L})|через (?:час|полчаса|\d+ мин)/iu,
    ({isHired}) => (isHired ? 'Хорошо, жду вас.' : undefined),
  ],
  [/спасибо|благодар|приятно|рада? (?:был|помочь)/i, () => 'И вам спасибо!'],
]

const UNDERSTOOD = 'Хорошо.'
const TELLS_OF_END =
  /готово|(?:сделал|собрал|починил|установил|поменял|заменил|убрал|закончил|завершил)а?(?!\p{L})|при(?:нимай|м)те|(?:провер|посмотр)\p{L}+те/iu
const ASKS_FOR_PRAISE = /довольн|понрави|как вам|закрою|закрыва|отзыв/i
const ASKS_TO_CONFIRM = /в силе|будете\?/i
const PUTS_OFF = /болел|болею|перенес|не (?:смогу|получится|приеду)/i
const GREETING = /здравств|добр(?:ый|ое|ой) |привет/i
/**
 * "До завтра" has to end the sentence to be a goodbye. answersTo checks for it before anything on
 * time, or the day in it could pass for a proposal.
 */
const FAREWELL =
  /(?<!\p{L})до (?:встречи|свидания|завтра|скорого|среды|(?:понедельник|вторник|четверг)а|(?:пятниц|суббот)ы|воскресенья)[!.\s]*$|всего доброго|хорошего (?:дня|вечера)/iu
/**
 * Covers requests without a question mark too, such as "Напишите, пожалуйста, адрес." There is no
 * m flag, so ^ is the start of whatever is tested: a sentence in answersTo, the whole message in
 * answerWithoutTopic.
 */
const QUESTION =
  /\?| или |(?:под|рас)?скажите|напишите|уточните|напомните|сообщите|пришлите|скиньте|дайте|опишите|покажите|назовите|^(?:а |и |так )?(?:когда|где|куда|как\p{L}*|сколько|что|кто|почему)(?!\p{L})/iu

function placeOfTalk({specialty, places, price}: Order) {
  if (specialty.booking === 'lessons') return price?.unit.includes('встреч') ? 'при встрече' : 'на занятии'
  if (places.includes('client')) return 'на месте'
  return places.includes('remote') ? 'по ходу дела' : 'при встрече'
}

/** A client who doesn't like to write much, in words that the next client doesn't use. */
function putOff({order, said}: Talk) {
  if (said.includes(OPENS)) return
  const where = placeOfTalk(order)
  const ways = [
    `Главное есть в заказе, остальное обсудим ${where}.`,
    `Давайте ${where}, писать долго.`,
    `Это лучше обсудить ${where}.`,
    `Так сразу не скажу, разберёмся ${where}.`,
    `Расскажу ${where}.`,
  ]
  // The id sets where the list begins, and it goes round from there, so a client keeps the same
  // order of excuses throughout a chat.
  const first = Math.floor(Number(order.id) / 17) % ways.length
  // Passes over whatever is among the client's last four messages. That is one fewer than there
  // are ways, so at least one is always left.
  return [...ways.slice(first), ...ways.slice(0, first)].find(
    way => !said.slice(1 - ways.length).includes(way),
  )
}

/**
 * What a client says to a message, if anything. Clients understand days, hours, prices and places, and put off
 * whatever else they are asked: so they contradict neither their order nor themselves.
 */
export function answerOf({id, text}: Pick<Message, 'id' | 'text'>, talk: Talk): Draft | undefined {
  const {order, isHired, bidPrice, agreed, said} = talk
  // Set by recallTime while the answers are gathered, so it can be read only after that.
  let replyToId: string | undefined

  function settleTime(proposal: string) {
    const day = chooseDay(order, proposal)
    // A refusal leaves agreed.time alone, so a time that was settled earlier still stands.
    if (!day && !hasTime(order, proposal)) return `Мне не подойдёт. ${timeOf(order)}`
    if (day) {
      agreed.time = {day}
      return `Давайте ${day}.`
    }
    // With the id, recallTime can later quote this message instead of spelling out the time.
    agreed.time = {messageId: id, isHourOpen: isHourOpen(order, proposal)}
    return agreed.time.isHourOpen ? 'Да, подходит. Во сколько?' : 'Да, это время подходит.'
  }

  function recallTime() {
    if (!agreed.time) return timeOf(order)
    if ('day' in agreed.time) return `По времени как договорились: ${agreed.time.day}.`
    // Here the day is settled and the hour isn't, so quoting the message wouldn't answer a
    // question about the hour.
    if (agreed.time.isHourOpen && /во сколько|время/i.test(text)) return freeHours(order)
    replyToId = agreed.time.messageId
    return 'По времени как договорились.'
  }

  function settlePrice(sum: number) {
    // Returns before the sum is stored, or it would be recalled later as the price of one hour.
    if (order.price?.unit !== '₽' && OTHER_AMOUNT.test(text)) return 'По цене договорились.'
    const isLower = !!agreed.sum && sum < agreed.sum
    // For a hired specialist, 1700 after an agreed 1400 only brings up 1400 again, while 1300 goes
    // on and becomes the new sum. With a bid and no agreed sum, neither a higher nor a lower one
    // changes anything.
    if (isHired && !isLower && (agreed.sum || bidPrice)) return priceOf(talk)
    if (order.price && sum > order.price.amount * MOST_OVER_PRICE) return 'Это дороже, чем в заказе.'
    agreed.sum = sum
    return 'По цене договорились.'
  }

  function answersTo(sentence: string) {
    if (FAREWELL.test(sentence)) return ['До встречи!']
    if (CALL.test(sentence)) return ['По телефону не получится, лучше здесь, в чате.']
    const sum = sumIn(sentence, order)
    const isQuestion = QUESTION.test(sentence)
    const answerFrom = (topics: Topic[]) =>
      topics.map(([words, answer]) => words.test(sentence) && answer(talk))
    // A question that finds no topic is tried as a statement as well, which is how "Опоздаю минут
    // на 10, ничего?" gets its answer.
    const about = isQuestion ? answerFrom(QUESTIONS) : []
    // The parts are spoken in this order: time, regret, price, topics. Those that don't apply are
    // false or undefined and are filtered out later. Regret looks for a proposal in the whole
    // text, so "Сегодня не получится. Завтра в 12:00 можно?" is answered on tomorrow alone.
    return [
      asksForTime(sentence) || (agreed.time && ASKS_TO_CONFIRM.test(sentence))
        ? recallTime()
        : proposesTime(sentence) && settleTime(sentence),
      PUTS_OFF.test(sentence) && !proposesTime(text) && 'Жаль. Предложите, пожалуйста, другой день.',
      sum ? settlePrice(sum) : isQuestion && ASKS_FOR_PRICE.test(sentence) && priceOf(talk),
      ...(about.some(Boolean) ? about : answerFrom(STATEMENTS)),
    ]
  }

  const isFirstGreeting = GREETING.test(text) && said.length === 0
  function answerWithoutTopic() {
    const isQuestion = QUESTION.test(text)
    if (isHired && (ASKS_FOR_PRAISE.test(text) || (!isQuestion && TELLS_OF_END.test(text))))
      return 'Всё хорошо, спасибо!'
    if (isQuestion) return putOff(talk)
    if (isFirstGreeting)
      return `Спасибо, что ответили. ${order.schedule?.day ? timeOf(order) : 'Когда вы могли бы начать?'}`
    return UNDERSTOOD
  }

  // Splits only where a space follows the mark, so "1.5" stays whole. Sentences are taken in
  // order, and a later one sees what an earlier one has settled. uniq leaves one answer to "А
  // какой этаж? Домофон работает?", where both sentences ask about the door.
  const answers = uniq(text.split(/(?<=[.!?\n])\s+/).flatMap(answersTo)).filter(
    part => typeof part === 'string',
  )
  // The address tells of the door too.
  const isTold = (part: string) => answers.some(other => other !== part && other.includes(part))
  const answer = answers.filter(part => !isTold(part)).join(' ') || answerWithoutTopic()
  return answer ? {text: isFirstGreeting ? `Здравствуйте! ${answer}` : answer, replyToId} : undefined
}
