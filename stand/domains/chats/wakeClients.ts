import type {World} from '../../world'
import {createBids} from '../bids/createBids'
import {createOrderHistory, stageOf} from '../board/createOrderHistory'
import {createOrders} from '../board/createOrders'
import {acceptOffer, acceptWork, offerToAnswer} from '../orderOffers/dealings'
import {createProfiles} from '../profile/createProfiles'
import type {Chat, Message} from './chat'
import {agreedSum, answerOf, doorOf} from './clientAnswers'
import {createChats} from './createChats'

const READS_AFTER_MS = 1200
const TYPES_AFTER_MS = 2000
const ANSWERS_AFTER_MS = 4500

const HANDED_ON =
  'Спасибо, что написали. Передала вопрос коллегам, они свяжутся с вами в течение рабочего дня.'

/** From now on the other side of a chat reads, types and answers. Several quick messages get one answer. */
export function wakeClients(world: World) {
  const chats = world.use(createChats)
  const timers = new Map<Chat, ReturnType<typeof setTimeout>[]>()

  function answerTo(asked: Message[], chat: Chat) {
    const {account, relValue} = chat.messenger
    const order = world.use(createOrders).byId(relValue)
    if (chat.partner.type !== 'CLIENT' || !order)
      return chat.messages.some(({text}) => text === HANDED_ON) ? 'Добавила это к вашему вопросу.' : HANDED_ON
    const history = world.use(createOrderHistory).of(account.id)
    if (history.refused.has(relValue)) return 'Понятно. Спасибо, что предупредили.'
    const stage = stageOf(history, relValue)
    if (stage === 'lost') return 'Спасибо, но мы уже выбрали специалиста.'
    if (stage === 'done') return 'Спасибо за работу!'
    const text = asked.map(message => message.text).join('\n')
    const sum = agreedSum(order, text)
    // Less would be for something else, such as materials.
    if (sum && sum >= (order.price?.amount ?? 0) / 2) {
      if (history.onCommission.has(relValue)) history.onCommission.set(relValue, sum)
      const bid = world.use(createBids).find(account.id, order)
      if (bid) Object.assign(bid, {nk_stoim: sum, nk_stoim_min: undefined, nk_stoim_max: undefined})
    }
    if (asked.some(({pictures}) => pictures.length)) return 'Спасибо за фото, выглядит отлично!'
    const said = chat.messages
      .filter(message => !asked.includes(message))
      .map(message => ({isByClient: message.author === chat.partner, text: message.text, at: message.at}))
    return answerOf(text, {order, said, isHired: stage === 'inWork'})
  }

  /** What the client does about the order by now, besides answering. */
  function dealWith(chat: Chat) {
    const {account, relValue} = chat.messenger
    const order = world.use(createOrders).byId(relValue)
    const stage = stageOf(world.use(createOrderHistory).of(account.id), relValue)
    const offer = offerToAnswer(world, account, relValue)
    if (offer) acceptOffer(world, account, offer)

    const confirmation = order && `Отлично, договорились! ${doorOf({order, isHired: true})}`
    if (confirmation && stage === 'inWork' && !chat.messages.some(({text}) => text === confirmation))
      chats.clientWrites(chat, confirmation)

    const {reviews} = world.use(createProfiles).of(account)
    const isReviewed = reviews.some(({orderId}) => orderId === relValue)
    if (stage === 'done' && !isReviewed) acceptWork(world, account, relValue)
  }

  /** What the client hasn't answered yet. */
  function unanswered({messages, me, partner}: Chat) {
    const answeredUpTo = messages.findLastIndex(({author}) => author === partner)
    return messages.slice(answeredUpTo + 1).filter(({author}) => author === me)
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
      setTimeout(() => unanswered(chat).length > 0 && chats.type(chat, chat.partner), TYPES_AFTER_MS),
      setTimeout(() => {
        const asked = unanswered(chat)
        if (chat.partner.type === 'CLIENT') dealWith(chat)
        const isQuestion = asked.some(({text}) => text.includes('?'))
        if (!isQuestion && unanswered(chat).length === 0) return
        chats.type(chat, chat.partner, false)
        const withPicture = asked.findLast(({pictures}) => pictures.length)
        if (withPicture) chats.react(withPicture, chat.partner, 'REACTION_TYPE_THUMB_UP')
        chats.clientWrites(chat, answerTo(asked, chat))
      }, ANSWERS_AFTER_MS),
    ]
    timers.set(chat, steps)
  })
}
