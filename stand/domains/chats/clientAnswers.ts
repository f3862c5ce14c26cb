import type {Order} from '../board/order'
import {asksForTime, hasTime, isTime, type Said, timeIn, timeOf} from './meetingTime'

interface Talk {
  order: Order
  /** Whether this specialist has got the order. */
  isHired: boolean
  /** Before the message that is answered, oldest first. */
  said: Said[]
}

const SUM =
  /(\d[\d\s]*)(?:₽|р(?!\p{L})|руб)|(?:(?<!\p{L})за|цена|стоимость|ставка) (\d{3,})|(\d{3,}) (?:за|в) (?:час|занятие|урок)/iu
const MOST_OVER_PRICE = 1.2
const GREETING = /здравств|добр(?:ый|ое|ой) |привет/i
/** The same flat for whoever comes, and told only to who has got the order. */
export function doorOf({order: {id, places}, isHired}: Pick<Talk, 'order' | 'isHired'>) {
  if (!places.includes('client'))
    return places.includes('remote') ? 'Занимаемся дистанционно.' : 'Приеду к вам.'
  if (!isHired) return 'Подъезд и квартиру напишу перед встречей.'
  const flat = 1 + (Number(id) % 96)
  return `Квартира ${flat}, этаж ${1 + Math.floor(((flat - 1) % 32) / 4)}, домофон работает.`
}

function placeOf(talk: Talk) {
  const {district, address} = talk.order.location
  return talk.order.places.includes('client') ? `${district.name}, ${address}. ${doorOf(talk)}` : doorOf(talk)
}

function priceOf({order, said}: Pick<Talk, 'order' | 'said'>) {
  const {price} = order
  const agreed = said.flatMap(({isByClient, text}) => (!isByClient && agreedSum(order, text)) || []).at(-1)
  if (agreed) return `Как договорились: ${agreed.toLocaleString('ru')} ₽.`
  if (!price) return 'Назовите, пожалуйста, вашу цену.'
  return `Как в заказе: ${[price.prefix, price.amount.toLocaleString('ru'), price.unit].filter(Boolean).join(' ')}.`
}

/** The price that a specialist names, if the client agrees to it. */
export function agreedSum({price}: Order, text: string) {
  const [, ...digits] = SUM.exec(text) ?? []
  const sum = Number(digits.find(Boolean)?.replace(/\s/g, '') ?? 0)
  return price && sum > price.amount * MOST_OVER_PRICE ? 0 : sum
}

const YES = 'Да, хорошо.'

type Topic = [words: RegExp, answer: (talk: Talk) => string]

/** The first that fits a question answers it. */
const QUESTIONS: Topic[] = [
  [/телефон|звон/i, () => 'Лучше здесь, в чате: днём я на работе и не всегда могу говорить.'],
  [/вас зовут|к вам обращаться/i, ({order}) => `Меня зовут ${order.client.name}.`],
  [/актуал|ещё ищете|в силе/i, ({isHired}) => (isHired ? 'Да, всё в силе.' : 'Да, ещё ищу.')],
  [/всё (?:работает|в порядке|нормально|понравилось)/i, () => 'Да, спасибо!'],
  [/отзыв/i, () => 'Да, обязательно.'],
  [/налич|перевод|оплат|карт(?:ой|у)/i, () => 'Как вам удобнее: наличными или переводом.'],
  [/цен[аыу]|стои|заплат|бюджет|сумм/i, priceOf],
  [/этаж|квартир|подъезд|домофон/i, doorOf],
  [/парков/i, () => 'Во дворе обычно есть места.'],
  [/адрес|(?<!\p{L})(?:где вы|куда|метро|район|вас найти)(?!\p{L})/iu, placeOf],
  [/дома(?!\p{L})|встретит/iu, () => 'Да, дома кто-нибудь будет.'],
  [/фото|сним(?:ок|ки)/i, ({order}) => (order.photos.length ? 'Все фото есть в заказе.' : 'Фото пока нет.')],
  [/инструмент|материал|купил/i, () => 'Возьмите, пожалуйста, своё. Если чего-то не хватит, докупим.'],
  [/сколько раз|как часто/i, ({order}) => timeOf(order)],
  [/минут|zoom|skype|зум|скайп|телемост/i, () => 'Как вам привычнее.'],
  [/(?:подойд[её]т|подходит|устро\p{L}+|договорились|хорошо|ладно|согласны|не против)\s*\?/iu, () => YES],
]

const STATEMENTS: Topic[] = [
  [/подробн|расскаж/i, talk => notKnownTo(talk)],
  [/пришлите|скиньте|отправьте/i, () => 'Сейчас под рукой нет, покажу при встрече.'],
  [/опазд|задерж/i, () => 'Ничего страшного, спасибо, что предупредили.'],
  [/подъехал|приехал|подъезжаю|выезжаю|выехал/i, () => 'Хорошо, жду вас.'],
  [/не (?:смогу|получится|приеду)/i, () => 'Жаль. Напишите, если планы изменятся.'],
  [/спасибо|благодар/i, () => 'И вам спасибо!'],
]

const FAREWELL = /(?<!\p{L})до (?:встречи|свидания|завтра)\P{L}*$|всего доброго|хорошего (?:дня|вечера)/iu

const firstNew = (answers: string[], {said}: Talk) =>
  answers.find(answer => !said.some(({text}) => text.includes(answer))) ??
  answers[said.length % answers.length] ??
  ''

/** Answers whatever may have been asked. */
function notKnownTo(talk: Talk) {
  const {specialty, places} = talk.order
  const isLesson = specialty.booking === 'lessons'
  const meeting = isLesson ? 'на первом занятии' : 'при встрече'
  const isSeenThere = places.includes('client') && !isLesson
  const rest = isSeenThere ? 'посмотреть на месте' : `обсудить ${meeting}`
  return firstNew(
    [
      `Всё важное написано в заказе, остальное лучше ${rest}.`,
      `Это тоже лучше ${rest}.`,
      isLesson ? 'Расскажу на занятии.' : 'Сейчас точно не скажу.',
    ],
    talk,
  )
}

/**
 * What a client says to a message. Each question is answered, and nothing is confirmed that the client doesn't
 * understand. What was agreed on stays.
 */
export function answerOf(text: string, talk: Talk) {
  function answerSentence(sentence: string) {
    if (FAREWELL.test(sentence)) return 'До встречи!'
    if (isTime(sentence) && sentence.includes(' или ')) return `Давайте ${timeIn(sentence)}.`
    if (isTime(sentence) && !hasTime(talk.order, sentence)) return `Лучше ${timeOf(talk.order).toLowerCase()}`
    if (SUM.test(sentence) && !agreedSum(talk.order, sentence))
      return `Это дорого. ${priceOf({...talk, said: []})}`
    if (isTime(sentence))
      return agreedSum(talk.order, text) ? 'Да, и время, и цена подходят.' : 'Да, это время подходит.'
    if (SUM.test(sentence)) return isTime(text) ? undefined : 'По цене подходит.'
    const isQuestion = sentence.endsWith('?')
    if (isQuestion && asksForTime(sentence) && !/телефон|звон/i.test(sentence))
      return timeOf(talk.order, talk.said)
    const topic = (isQuestion ? QUESTIONS : STATEMENTS).find(([words]) => words.test(sentence))
    return topic?.[1](talk) ?? (isQuestion ? notKnownTo(talk) : undefined)
  }

  const sentences = text.trim().split(/(?<=[.!?\n])\s+/)
  const answers = [...new Set(sentences.map(answerSentence))].filter(answer => answer !== undefined)
  // "Tomorrow at ten. Is that all right?"
  const telling = answers.length > 1 ? answers.filter(answer => answer !== YES) : answers

  const isFirstGreeting = GREETING.test(text) && !talk.said.some(({isByClient}) => isByClient)
  if (telling.length) return `${isFirstGreeting ? 'Здравствуйте! ' : ''}${telling.slice(0, 3).join(' ')}`
  if (isFirstGreeting) return 'Здравствуйте! Спасибо, что ответили. Когда вы могли бы начать?'
  return firstNew(['Хорошо.', 'Понятно.', 'Хорошо, спасибо.'], talk)
}
