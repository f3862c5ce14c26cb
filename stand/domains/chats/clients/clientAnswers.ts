/*
 * Puts together the client's reply to a message, or gives undefined for silence. answerOf deals
 * first with payment after finished work and with a refusal, each of which ends the matter at
 * once. Otherwise answerOnTime gets the sentences about the meeting in one call, and then each
 * sentence is tried for price and topics. Only when all of these give nothing does
 * answerWithoutTopic choose a courtesy, a consent or an excuse. The client's earlier messages in
 * said are read here and not added to.
 */
import uniq from 'lodash/uniq'
import type {Order} from '../../board/order'
import {timeOf} from './meetingTime'
import {answerOnPrice} from './priceTalk'
import type {Talk} from './talk'
import {answerOnTime} from './timeTalk'
import {CALL, COMES, OPENS, QUESTIONS, STATEMENTS, type Topic} from './topics'

const UNDERSTOOD = 'Хорошо.'
/** Nobody says such a thing twice in a row, unless asked. */
export const COURTESY = /^(?:Хорошо|Всё хорошо|Спасибо|И вам|До встречи)/
const TELLS_OF_END =
  /готово|(?:сделал|собрал|починил|установил|поменял|заменил|убрал|закончил|завершил)а?(?!\p{L})|при(?:нимай|м)те|(?:провер|посмотр)\p{L}+те/iu
const ASKS_FOR_PRAISE = /довольн|понрави|как вам|закрою|закрыва/i
const ASKS_TO_AGREE = /договорились|соглас|по рукам|решено|всё верно|правильно/i
/**
 * The gap stops at a full stop or another end mark, so "найдите" and "другого" must be in the same
 * sentence.
 */
const REFUSES =
  /отказываюсь|откажусь|не возьмусь|(?:найдите|ищите|поищите|выберите)[^.!?]* друг(?:ого|ую)|не смогу (?:взять|выполнить|сделать)/i
const GREETING = /здравств|добр(?:ый|ое|ой) |привет/i
const FAREWELL =
  /(?<!\p{L})до (?:встречи|свидания|завтра|скорого|среды|(?:понедельник|вторник|четверг)а|(?:пятниц|суббот)ы|воскресенья)[!.\s]*$|всего доброго|хорошего (?:дня|вечера)/iu
const QUESTION =
  /\?| или |(?:под|рас)?скажите|напишите|уточните|напомните|сообщите|пришлите|скиньте|дайте|адрес,? пожалуйста|опишите|покажите|назовите|^(?:а |и |так )?(?:когда|где|куда|как\p{L}*|сколько|что|кто|почему)(?!\p{L})/iu

/**
 * "Всё готово?" asks about the end and doesn't report it.
 */
const tellsOfEnd = (sentence: string) => !QUESTION.test(sentence) && TELLS_OF_END.test(sentence)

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
  // For the id 35, floor(35 / 17) % 5 is 2, so this client begins with the third way, and goes on
  // to the fourth unless it was among the last four messages.
  const first = Math.floor(Number(order.id) / 17) % ways.length
  return [...ways.slice(first), ...ways.slice(0, first)].find(
    way => !said.slice(1 - ways.length).includes(way),
  )
}

/**
 * What a client says to a message, if anything. Clients understand days, hours, prices and places, and put off
 * whatever else they are asked: so they contradict neither their order nor themselves.
 */
export function answerOf(text: string, talk: Talk): string | undefined {
  const {order, isHired, isDone, said} = talk
  const sentences = text.split(/(?<=[.!?\n])\s+/)
  const isFirstGreeting = GREETING.test(text) && said.length === 0
  // Comes before the price talk, which would otherwise get a word about money when the work is
  // done and paid for.
  if (isDone && /плат|деньг|перев[её]|рассч/i.test(text)) return 'Деньги уже у вас, проверьте, пожалуйста.'
  // A question mark anywhere in the message keeps it from being a refusal, and it goes on to the
  // usual answers.
  if (REFUSES.test(text) && !text.includes('?'))
    return isHired
      ? 'Жаль. Нажмите тогда, пожалуйста, «Отказаться от заказа», и я найду другого специалиста.'
      : 'Понятно. Спасибо, что предупредили.'

  function answersTo(sentence: string) {
    if (FAREWELL.test(sentence)) return ['До встречи!']
    if (CALL.test(sentence)) return ['По телефону не получится, лучше здесь, в чате.']
    const isQuestion = QUESTION.test(sentence)
    const answerFrom = (topics: Topic[]) =>
      topics.map(([words, answer]) => words.test(sentence) && answer(talk, sentence))
    // Stays empty for a statement. If no question topic has an answer for this order, the
    // statements are tried instead.
    const about = isQuestion ? answerFrom(QUESTIONS) : []
    return [
      answerOnPrice(sentence, isQuestion, talk),
      ...(about.some(Boolean) ? about : answerFrom(STATEMENTS)),
    ]
  }

  function answerWithoutTopic() {
    if (isDone) return 'Спасибо за работу! Если понадобитесь ещё, напишу.'
    // The end is looked for in each sentence, so "Всё готово. Что скажете?" still counts, though
    // the message as a whole is a question.
    if (isHired && (ASKS_FOR_PRAISE.test(text) || sentences.some(tellsOfEnd))) return 'Всё хорошо, спасибо!'
    // Has to come before the check for a question, or "Договорились?" would get an excuse.
    if (ASKS_TO_AGREE.test(text)) return 'Да, договорились.'
    if (QUESTION.test(text)) return putOff(talk)
    if (isFirstGreeting)
      return `Спасибо, что ответили. ${order.schedule?.day ? timeOf(order) : 'Когда вы могли бы начать?'}`
    return UNDERSTOOD
  }

  // Leaves out the day in a goodbye such as "До завтра!", sentences about a call, and, once hired,
  // word of being on the way: answersTo has replies of its own for the first two.
  const isAboutMeeting = (sentence: string) =>
    !FAREWELL.test(sentence) && !CALL.test(sentence) && !(isHired && COMES.test(sentence))
  // The time is put first and so leads the reply, wherever in the message it was mentioned.
  const answers = uniq([
    answerOnTime(sentences.filter(isAboutMeeting), talk),
    ...sentences.flatMap(answersTo),
  ]).filter(part => typeof part === 'string')
  // The address tells of the door too.
  const isTold = (part: string) => answers.some(other => other !== part && other.includes(part))
  const answer = answers.filter(part => !isTold(part)).join(' ') || answerWithoutTopic()
  if (!answer) return
  return isFirstGreeting ? `Здравствуйте! ${answer}` : answer
}
