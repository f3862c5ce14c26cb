import type {World} from '../../world'
import {createOrderHistory, stageOf} from '../board/createOrderHistory'
import {createOrders} from '../board/createOrders'
import type {Order} from '../board/order'
import {isToBeDiscussed} from '../board/orders/schedules'
import {scheduleText} from '../board/scheduleText'
import {acceptOffer, acceptWork, offerToAnswer} from '../orderOffers/dealings'
import {createProfiles} from '../profile/createProfiles'
import type {Chat, Message} from './chat'
import {createChats} from './createChats'

const READS_AFTER_MS = 1200
const TYPES_AFTER_MS = 2000
const ANSWERS_AFTER_MS = 4500

function timeOf({schedule}: Order) {
  const text = scheduleText(schedule, Date.now() / 1000)
  if (!text) return 'Мне удобно завтра после 18:00 или в субботу в первой половине дня.'
  return isToBeDiscussed(text) ? 'Подстроюсь под вас. Предложите день и время.' : `Как в заказе: ${text}.`
}

const placeOf = ({places, location}: Order) => {
  if (!places.includes('client'))
    return places.includes('remote') ? 'Занимаемся дистанционно.' : 'Приеду к вам.'
  return `${location.district.name}, ${location.address}. Подъезд и квартиру напишу перед встречей.`
}

const PRICE = /цен|стои|руб|₽/i
const TIME = /завтра|сегодня|понедельник|вторник|сред[ау]|четверг|пятниц|суббот|воскресень|\d:\d\d/i

/** Each answers a message that has all its words. */
const ANSWERS: [RegExp[], (order: Order) => string][] = [
  [[PRICE, TIME], () => 'Да, и время, и цена подходят.'],
  [[/когда|во сколько|какое время|удобно/i], timeOf],
  [[/адрес|где |метро|куда/i], placeOf],
  [[PRICE], () => 'По цене подходит.'],
  [[/телефон|звон/i], () => 'Лучше здесь, в чате: днём я на работе и не всегда могу говорить.'],
  [[TIME], () => 'Да, это время подходит.'],
  [[/спасибо|благодар/i], () => 'И вам спасибо!'],
  [[/здравств|добр|привет/i], () => 'Здравствуйте! Спасибо, что ответили. Когда вы могли бы начать?'],
]
/** The client agrees to any, and the commission is reckoned from it. */
const sumIn = (text: string) => Number(/(\d[\d\s]*)(?:₽|руб)/i.exec(text)?.[1]?.replace(/\s/g, ''))

const OTHER_ANSWERS = ['Хорошо.', 'Понятно, спасибо.', 'Да, всё верно.']

/** From now on the other side of a chat reads, types and answers. Several quick messages get one answer. */
export function wakeClients(world: World) {
  const chats = world.use(createChats)
  const timers = new Map<Chat, ReturnType<typeof setTimeout>[]>()

  function answerTo({text, pictures, chat}: Message) {
    const {account, relValue} = chat.messenger
    const order = world.use(createOrders).byId(relValue)
    if (chat.partner.type !== 'CLIENT' || !order)
      return 'Спасибо, что написали. Уже разбираюсь, вернусь с ответом в этот чат.'
    const history = world.use(createOrderHistory).of(account.id)
    if (history.refused.has(relValue)) return 'Понятно. Спасибо, что предупредили.'
    if (stageOf(history, relValue) === 'lost') return 'Спасибо, но мы уже выбрали специалиста.'
    if (stageOf(history, relValue) === 'done') return 'Спасибо за работу!'
    const sum = sumIn(text)
    if (sum && history.onCommission.has(relValue)) history.onCommission.set(relValue, sum)
    if (pictures.length) return 'Спасибо за фото, выглядит отлично!'
    const isNew = (answer: string) => !chat.messages.some(message => message.text === answer)
    const fitting = ANSWERS.filter(([words]) => words.every(word => word.test(text))).map(([, answer]) =>
      answer(order),
    )
    return fitting.find(isNew) ?? OTHER_ANSWERS[chat.messages.length % OTHER_ANSWERS.length] ?? ''
  }

  /** What the client does about the order by now, besides answering. */
  function dealWith(chat: Chat) {
    const {account, relValue} = chat.messenger
    const order = world.use(createOrders).byId(relValue)
    const stage = stageOf(world.use(createOrderHistory).of(account.id), relValue)
    const offer = offerToAnswer(world, account, relValue)
    if (offer) acceptOffer(world, account, offer)

    const confirmation = order?.places.includes('client')
      ? 'Отлично! Квартира 48, домофон работает.'
      : 'Отлично, договорились!'
    if (stage === 'inWork' && !chat.messages.some(({text}) => text === confirmation))
      chats.clientWrites(chat, confirmation)

    const {reviews} = world.use(createProfiles).of(account)
    const isReviewed = reviews.some(({orderId}) => orderId === relValue)
    if (stage === 'done' && !isReviewed) acceptWork(world, account, relValue)
  }

  /** The last message that the client hasn't answered. */
  function unanswered({messages, me, partner}: Chat) {
    const answeredUpTo = messages.findLastIndex(({author}) => author === partner)
    return messages.slice(answeredUpTo + 1).findLast(({author}) => author === me)
  }

  chats.onChange(change => {
    const {chat} = change
    if (change.event !== 'MSG_CHAT_RECEIVED' || change.message.author === chat.partner) return
    timers.get(chat)?.forEach(clearTimeout)
    const steps = [
      setTimeout(() => {
        chat.partner.isOnline = true
        chats.read(chat, chat.partner)
      }, READS_AFTER_MS),
      setTimeout(() => unanswered(chat) && chats.type(chat, chat.partner), TYPES_AFTER_MS),
      setTimeout(() => {
        if (chat.partner.type === 'CLIENT') dealWith(chat)
        const message = unanswered(chat)
        if (!message) return
        chats.type(chat, chat.partner, false)
        if (message.pictures.length) chats.react(message, chat.partner, 'REACTION_TYPE_THUMB_UP')
        chats.clientWrites(chat, answerTo(message))
      }, ANSWERS_AFTER_MS),
    ]
    timers.set(chat, steps)
  })
}
