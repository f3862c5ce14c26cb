/*
 * Listens to new messages and plays the partner's part with three timers: one reads, one shows
 * typing, one answers. The timers are kept per chat, so a new message from this side cancels the
 * pending steps and starts them afresh. The steps look at the chat when they fire and not when
 * they are set, which lets the answer cover whatever has gathered by then.
 */
import type {World} from '../../world'
import {createOrderHistory, stageOf} from '../board/createOrderHistory'
import {acceptOffer, acceptWork, offerToAnswer} from '../orderOffers/dealings'
import {createProfiles} from '../profile/createProfiles'
import type {Chat} from './chat'
import {replyTo} from './clientReplies'
import {createChats} from './createChats'

const READS_AFTER_MS = 1200
const TYPES_AFTER_MS = 2000
const ANSWERS_AFTER_MS = 4500

/** From now on the other side of a chat reads, types and answers. Several quick messages get one answer. */
export function wakeClients(world: World) {
  const chats = world.use(createChats)
  const timers = new Map<Chat, ReturnType<typeof setTimeout>[]>()

  /** What the client does about the order by now, besides answering. */
  function dealWith({messenger: {account, relValue}}: Chat) {
    const offer = offerToAnswer(world, account, relValue)
    if (offer) acceptOffer(world, account, offer)

    const stage = stageOf(world.use(createOrderHistory).of(account.id), relValue)
    const {reviews} = world.use(createProfiles).of(account)
    const isReviewed = reviews.some(({orderId}) => orderId === relValue)
    if (stage === 'done' && !isReviewed) acceptWork(world, account, relValue)
  }

  /** What the other side hasn't answered yet. For support its bot answers too. */
  function unanswered({messages, me, partner}: Chat) {
    // When nothing has been answered, the index is −1 and the slice starts at 0, taking in the
    // whole chat.
    const answeredUpTo = messages.findLastIndex(({author}) =>
      partner.type === 'CLIENT' ? author === partner : author !== me,
    )
    return messages.slice(answeredUpTo + 1).filter(({author}) => author === me)
  }

  chats.onChange(change => {
    const {chat} = change
    // The partner's own messages are passed over, otherwise each answer would set off another.
    if (change.event !== 'MSG_CHAT_RECEIVED' || change.message.author === chat.partner) return
    // Messages at 0 and 1000 ms leave one answer, at 5500 ms.
    timers.get(chat)?.forEach(clearTimeout)
    const steps = [
      setTimeout(() => {
        chat.partner.isOnline = true
        chats.read(chat, chat.partner)
      }, READS_AFTER_MS),
      setTimeout(() => unanswered(chat).length > 0 && chats.type(chat, chat.partner), TYPES_AFTER_MS),
      setTimeout(() => {
        // Comes before the check for unanswered messages, so the order can move on even when no
        // reply is due.
        if (chat.partner.type === 'CLIENT') dealWith(chat)
        // Typing ends before the early return, or it would stay on in a chat that needs no answer.
        chats.type(chat, chat.partner, false)
        const asked = unanswered(chat)
        if (asked.length === 0) return
        const withPicture = asked.findLast(({pictures}) => pictures.length)
        if (withPicture) chats.react(withPicture, chat.partner, 'REACTION_TYPE_THUMB_UP')
        chats.clientWrites(chat, replyTo(asked, chat, world))
      }, ANSWERS_AFTER_MS),
    ]
    timers.set(chat, steps)
  })
}
