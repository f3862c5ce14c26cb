import maxBy from 'lodash/maxBy'
import upperFirst from 'lodash/upperFirst'
import type {Order} from '../board/order'
import {badgesOf} from '../board/orders/marks'
import {asksForTime, hasTime, isTime, type Said, sentencesOf, timeIn, timeOf} from './meetingTime'

interface Talk {
  order: Order
  /** Whether this specialist has got the order. */
  isHired: boolean
  /** Before the message that is answered, oldest first. */
  said: Said[]
}

const SUM =
  /(\d[\d\s]*)(?:₽|р(?!\p{L})|руб)|(?:(?<!\p{L})(?:за|на)|цена|стоимость|ставка|стоит|выйдет|беру|возьму) (\d{3,})|(\d{3,}) (?:за|в) (?:час|занятие|урок)/iu
const MOST_OVER_PRICE = 1.2
const GREETING = /здравств|добр(?:ый|ое|ой) |привет/i
const isAtHome = ({order}: Pick<Talk, 'order'>) => order.places.includes('client')

/** The same flat for whoever comes, and told only to who has got the order. */
export function doorOf({order: {id, places}, isHired}: Pick<Talk, 'order' | 'isHired'>) {
  if (!places.includes('client'))
    return places.includes('remote') ? 'Занимаемся дистанционно.' : 'Приеду к вам.'
  if (!isHired) return 'Подъезд и квартиру напишу перед встречей.'
  const flat = 1 + (Number(id) % 96)
  const [entrance, floor] = [1 + Math.floor((flat - 1) / 32), 1 + Math.floor(((flat - 1) % 32) / 4)]
  return `Подъезд ${entrance}, этаж ${floor}, квартира ${flat}. Домофон работает.`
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
const PITY = 'Жаль. Напишите, если планы изменятся.'

type Topic = [words: RegExp, answer: (talk: Talk) => string]

const PUT_OFF: Topic = [/болел|болею|перенес/i, () => 'Хорошо, давайте перенесём. Предложите день.']

/** The first that fits a question answers it. */
const ABOUT_THE_DEAL: Topic[] = [
  [/телефон|звон/i, () => 'Лучше здесь, в чате: днём я на работе и не всегда могу говорить.'],
  [/вас зовут|к вам обращаться/i, ({order}) => `Меня зовут ${order.client.name}.`],
  [
    /что (?:случилось|нужно|надо)|в чём (?:дело|проблема|задача)/i,
    ({order}) => sentencesOf(order.description)[0] ?? order.title,
  ],
  [/актуал|ещё ищете|в силе/i, ({isHired}) => (isHired ? 'Да, всё в силе.' : 'Да, ещё ищу.')],
  [/всё (?:работает|в порядке|нормально|понравилось)/i, () => 'Да, спасибо!'],
  [/отзыв/i, () => 'Да, обязательно.'],
  PUT_OFF,
  [
    /налич|перевод|оплат|карт(?:ой|у)/i,
    ({order}) =>
      badgesOf(order).some(({label}) => /карт/i.test(label))
        ? 'Картой, как в заказе.'
        : 'Как вам удобнее: наличными или переводом.',
  ],
  [/цен[аыу]|сколько.* стои|стоимост|заплат|бюджет|сумм/i, priceOf],
  [/адрес|(?<!\p{L})(?:где (?:вы|проход\p{L}+|заним\p{L}+)|куда|метро|район|вас найти)(?!\p{L})/iu, placeOf],
  [/этаж|(?:какая|номер) квартир|квартира\?|подъезд|домофон/i, doorOf],
  [/парков/i, () => 'Во дворе обычно есть места.'],
  [/лифт/i, () => 'Да, лифт есть.'],
  [/у меня|онлайн|дистанц|очно/i, talk => (isAtHome(talk) ? 'Лучше у нас дома.' : doorOf(talk))],
  [/дома(?!\p{L})|встретит/iu, () => 'Да, дома кто-нибудь будет.'],
]

/** Of a pupil whose class the order names. */
function ageOf({title, description}: Order) {
  const [, grade] = /(\d+) класс/.exec(`${title} ${description}`) ?? []
  return grade && `${Number(grade) + 6} лет.`
}

/** Of this the order itself may tell more. */
const ABOUT_THE_WORK: Topic[] = [
  [/фото|сним(?:ок|ки)/i, ({order}) => (order.photos.length ? 'Все фото есть в заказе.' : 'Фото пока нет.')],
  [/инструмент|материал|купил/i, () => 'Возьмите, пожалуйста, своё. Если чего-то не хватит, докупим.'],
  [/сколько раз|как часто/i, ({order}) => timeOf(order)],
  [/мальчик или девочка/i, ({order}) => (/доч|девоч/i.test(order.description) ? 'Девочка.' : 'Мальчик.')],
  [/зовут/i, () => 'Саша.'],
  [/сколько (?:ему |ей )?лет/i, talk => ageOf(talk.order) ?? notKnownTo(talk)],
  [/минут|zoom|skype|зум|скайп|телемост/i, () => 'Как вам привычнее.'],
  [/(?:подойд[её]т|подходит|устр\p{L}+|договорились|хорошо|ладно|согласны|не против)\s*\?/iu, () => YES],
]

/** The sentence of the order that has most words of the question, if any. */
function wordsOfOrder({order, said}: Talk, question: string) {
  const stems = question.toLowerCase().match(/(?<!\p{L})\p{L}{5}/gu) ?? []
  const countIn = (sentence: string) =>
    stems.filter(stem => new RegExp(`(?<!\\p{L})${stem}`, 'iu').test(sentence)).length
  const isNew = (sentence: string) => !said.some(({text}) => text.includes(sentence))
  const best = maxBy(sentencesOf(order.description).filter(isNew), countIn)
  return best && countIn(best) > 0 ? best : undefined
}

/** "На кухне" for "Раковина на кухне или в ванной?". */
function firstChoiceIn(question: string) {
  const [, choice] = /((?:на|во?|у|из|под) \p{L}+|\p{L}+(?:ая|[ыио]й|ое|[ыи]е)) или /iu.exec(question) ?? []
  return choice && `${upperFirst(choice)}.`
}

const STATEMENTS: Topic[] = [
  [/ссылк|подключайтесь/i, () => 'Хорошо, подключаюсь по вашей ссылке.'],
  [/подробн|расскаж/i, talk => notKnownTo(talk)],
  [/пришлите|скиньте|отправьте/i, () => 'Сейчас под рукой нет, пришлю позже.'],
  PUT_OFF,
  [/опазд|задерж/i, () => 'Ничего страшного, спасибо, что предупредили.'],
  [/на месте|внизу|у подъезда|откройте/i, () => 'Открываю!'],
  [/подъехал|приехал|подъезжаю|выезжаю|выехал/i, () => 'Хорошо, жду вас.'],
  [/не (?:смогу|получится|приеду)/i, () => PITY],
  [/спасибо|благодар/i, () => 'И вам спасибо!'],
]

const FAREWELL = /(?<!\p{L})до (?:встречи|свидания|завтра)\P{L}*$|всего доброго|хорошего (?:дня|вечера)/iu

/** Each client begins with another. */
function firstNew(answers: string[], {order, said}: Talk) {
  const start = Number(order.id) % answers.length
  const inOrder = [...answers.slice(start), ...answers.slice(0, start)]
  return (
    inOrder.find(answer => !said.some(({text}) => text.includes(answer))) ??
    inOrder[said.length % answers.length] ??
    ''
  )
}

const SEEN_THERE = [
  'Всё важное написано в заказе, остальное лучше посмотреть на месте.',
  'Я в этом не разбираюсь, посмотрите, пожалуйста, сами.',
  'Точно не скажу, на месте будет видно.',
  'Затрудняюсь ответить. Давайте решим это на месте.',
]
const talkedOver = (where: string) => [
  `Всё важное написано в заказе, остальное лучше обсудить ${where}.`,
  `Расскажу ${where}, так быстрее.`,
  `Это удобнее обсудить ${where}.`,
  `Давайте начнём с этого ${where}.`,
]

/** Answers whatever may have been asked. */
function notKnownTo(talk: Talk) {
  if (talk.order.specialty.booking === 'lessons') return firstNew(talkedOver('на первом занятии'), talk)
  return firstNew(isAtHome(talk) ? SEEN_THERE : talkedOver('при встрече'), talk)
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
    const isQuestion =
      sentence.includes('?') || /(?:под)?скажите|напишите|уточните|напомните|сообщите/i.test(sentence)
    if (isQuestion && asksForTime(sentence) && !/телефон|звон/i.test(sentence))
      return timeOf(talk.order, talk.said)
    const answerFrom = (topics: Topic[]) => topics.find(([words]) => words.test(sentence))?.[1](talk)
    if (!isQuestion) return answerFrom(STATEMENTS)
    return (
      answerFrom(ABOUT_THE_DEAL) ??
      wordsOfOrder(talk, sentence) ??
      firstChoiceIn(sentence) ??
      answerFrom(ABOUT_THE_WORK) ??
      notKnownTo(talk)
    )
  }

  const answers = [...new Set(sentencesOf(text).map(answerSentence))].filter(answer => answer !== undefined)
  // "I can't tomorrow. On Friday at ten, is that all right?"
  const isTold = (answer: string) =>
    answer === YES || answer === PITY || answers.some(other => other.endsWith(` ${answer.toLowerCase()}`))
  const telling = answers.length > 1 ? answers.filter(answer => !isTold(answer)) : answers

  const isFirstGreeting = GREETING.test(text) && !talk.said.some(({isByClient}) => isByClient)
  if (telling.length) return `${isFirstGreeting ? 'Здравствуйте! ' : ''}${telling.slice(0, 3).join(' ')}`
  if (isFirstGreeting) return 'Здравствуйте! Спасибо, что ответили. Когда вы могли бы начать?'
  return firstNew(['Хорошо.', 'Понятно.', 'Хорошо, спасибо.'], talk)
}
