/*
 * Plays the other side of each chat: a message that the partner didn't write starts timers for
 * reading, typing and answering, and a newer one restarts them. At the last timer `dealWith` first
 * moves the order along (offer, confirmation, schedule, acceptance), then `answerTo` picks the
 * reply, so the reply sees the order's new state. Both share one agreement per chat, which the
 * answers fill in as the talk goes on. Chats with anyone but a client get a note that the question
 * was handed on.
 */
import type {World} from '../../../world'
import {createBids} from '../../bids/createBids'
import {createOrderHistory, stageOf} from '../../board/createOrderHistory'
import {createOrders} from '../../board/createOrders'
import {isToBeDiscussed} from '../../board/orders/schedules'
import {ownPriceOf} from '../../orderCard/pricesOf'
import {acceptOffer, acceptWork, offerToAnswer} from '../../orderOffers/dealings'
import {createProfiles} from '../../profile/createProfiles'
import type {Chat, Message} from '../chat'
import {createChats} from '../createChats'
import type {Agreement} from './agreement'
import {answerOf, COURTESY} from './clientAnswers'
import {doorOf} from './topics'

/**
 * All three delays count from the same message, not from one another, so typing shows for 2.5
 * seconds before the answer.
 */
const READS_AFTER_MS = 1200
const TYPES_AFTER_MS = 2000
const ANSWERS_AFTER_MS = 4500

/**
 * Also works as a marker: once this exact text is in the chat, `answerTo` gives the shorter
 * follow-up instead.
 */
const HANDED_ON = 'Спасибо, что написали. Передала вопрос коллегам, они разберутся и ответят в этом чате.'

/** From now on the other side of a chat reads, types and answers. Several quick messages get one answer. */
export function wakeClients(world: World) {
  const chats = world.use(createChats)
  const timers = new Map<Chat, ReturnType<typeof setTimeout>[]>()
  const agreements = new Map<Chat, Agreement>()

  // Cases are tried from the most final down: a refused or lost order gets its fixed reply
  // whatever was asked, and pictures are thanked for before any text is looked at.
  function answerTo(asked: Message[], chat: Chat) {
    const {account, relValue} = chat.messenger
    const order = world.use(createOrders).byId(relValue)
    if (chat.partner.type !== 'CLIENT' || !order)
      return chat.messages.some(({text}) => text === HANDED_ON) ? 'Добавила это к вашему вопросу.' : HANDED_ON
    const history = world.use(createOrderHistory).of(account.id)
    if (history.refused.has(relValue)) return 'Понятно. Спасибо, что предупредили.'
    const stage = stageOf(history, relValue)
    if (stage === 'lost') return 'Спасибо, но мы уже выбрали специалиста.'
    if (asked.some(({pictures}) => pictures.length)) return 'Спасибо за фото!'

    // The object is stored before it is handed over, because the answers write into it and the
    // next round must find what they wrote.
    const agreed = agreements.get(chat) ?? {}
    agreements.set(chat, agreed)
    const answer = answerOf(asked.map(({text}) => text).join('\n'), {
      order,
      agreed,
      bidPrice: ownPriceOf(world, order, account),
      isHired: stage === 'inWork' || stage === 'done',
      isDone: stage === 'done',
      said: chat.messages.filter(({author}) => author === chat.partner).map(({text}) => text),
    })
    // An agreed price replaces the old one wherever the order already has one: the commission
    // entry and the bid. The bid's range is cleared, so that one sum remains.
    if (agreed.sum) {
      if (history.onCommission.has(relValue)) history.onCommission.set(relValue, agreed.sum)
      const bid = world.use(createBids).find(account.id, order)
      if (bid) Object.assign(bid, {nk_stoim: agreed.sum, nk_stoim_min: undefined, nk_stoim_max: undefined})
    }
    return answer
  }

  /** What the client does about the order by now, besides answering. */
  function dealWith(chat: Chat) {
    const {account, relValue} = chat.messenger
    const order = world.use(createOrders).byId(relValue)
    // Read before the offer is accepted, so the steps below go by the stage in which the message
    // found the order; `answerTo` reads it afresh.
    const stage = stageOf(world.use(createOrderHistory).of(account.id), relValue)
    const offer = offerToAnswer(world, account, relValue)
    if (offer) acceptOffer(world, account, offer)

    const confirmation =
      order && `Отлично, договорились! ${doorOf({order, isHired: true, agreed: agreements.get(chat) ?? {}})}`
    // Comparing the whole text sends the confirmation once. If a newly agreed place changes what
    // `doorOf` says, the text differs and is sent again.
    if (confirmation && stage === 'inWork' && !chat.messages.some(({text}) => text === confirmation))
      chats.clientWrites(chat, confirmation)

    const isTimeOpen = isToBeDiscussed(order?.schedule?.text ?? '')
    if (
      order &&
      isTimeOpen &&
      stage === 'inWork' &&
      (agreements.get(chat)?.day || agreements.get(chat)?.hour)
    )
      order.schedule = {text: 'как договорились в чате'}

    const {reviews} = world.use(createProfiles).of(account)
    // A review for this order shows that the work was accepted before, so later messages don't
    // accept it again.
    const isReviewed = reviews.some(({orderId}) => orderId === relValue)
    if (stage === 'done' && !isReviewed) acceptWork(world, account, relValue)
  }

  /** What the other side hasn't answered yet. For support its bot answers too. */
  function unanswered({messages, me, partner}: Chat) {
    // With no answer so far the index is -1, and the slice starts at the first message.
    const answeredUpTo = messages.findLastIndex(({author}) =>
      partner.type === 'CLIENT' ? author === partner : author !== me,
    )
    return messages.slice(answeredUpTo + 1).filter(({author}) => author === me)
  }

  chats.onChange(change => {
    const {chat} = change
    // The partner's own messages are left out, or each answer would set off another.
    if (change.event !== 'MSG_CHAT_RECEIVED' || change.message.author === chat.partner) return
    timers.get(chat)?.forEach(clearTimeout)
    const steps = [
      setTimeout(() => {
        chat.partner.isOnline = true
        chats.read(chat, chat.partner)
      }, READS_AFTER_MS),
      setTimeout(() => unanswered(chat).length > 0 && chats.type(chat, chat.partner), TYPES_AFTER_MS),
      setTimeout(() => {
        // Taken before `dealWith`, whose confirmation counts as an answer and would leave this
        // list empty.
        const asked = unanswered(chat)
        if (chat.partner.type === 'CLIENT') dealWith(chat)
        chats.type(chat, chat.partner, false)
        const isQuestion = asked.some(({text}) => text.includes('?'))
        // A confirmation just written is answer enough for a statement, but a question still gets
        // its own reply.
        if (!isQuestion && unanswered(chat).length === 0) return
        const withPicture = asked.findLast(({pictures}) => pictures.length)
        if (withPicture) chats.react(withPicture, chat.partner, 'REACTION_TYPE_THUMB_UP')
        const answer = answerTo(asked, chat)
        // Without a question, a courtesy that would only repeat the client's last message is
        // dropped, so two thanks in a row don't get the same reply twice.
        const isSaid = answer === chat.messages.findLast(({author}) => author === chat.partner)?.text
        if (answer && (isQuestion || !isSaid || !COURTESY.test(answer))) chats.clientWrites(chat, answer)
      }, ANSWERS_AFTER_MS),
    ]
    timers.set(chat, steps)
  })
}
