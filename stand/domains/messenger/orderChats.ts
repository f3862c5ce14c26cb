import {appLink} from '../../appLink'
import type {Account} from '../../contract'
import type {World} from '../../world'
import type {Chat, ChatAction} from '../chats/chat'
import {createChats} from '../chats/createChats'
import {SUPPORT} from '../chats/people'
import {kindOf} from '../orderCard/orderKinds'
import {announceOrder} from './listEvents'

export const REFUSE: ChatAction = {
  _id: 'msngr_r_order_refused',
  name: 'Отказаться от заказа',
  nameShort: 'Отказаться',
}

export const BID: ChatAction = {_id: 'msngr_r_zayavka', name: 'Откликнуться'}

export const SUGGEST_MEETING: ChatAction = {
  _id: 'msngr_r_suggest_meeting',
  name: 'Предложить встречу',
  actionType: 'ICEBREAKER',
  actionParams: [{name: 'icebreakerText', value: 'Предлагаю встретиться и всё обсудить. Когда вам удобно?'}],
}

export const reviewClient = (orderId: string): ChatAction => ({
  _id: 'client_review',
  name: 'Оставить отзыв о клиенте',
  actionType: 'KE_FORM',
  actionParams: [{name: 'orderId', value: orderId}],
})

const suggestOffer = (orderId: string): ChatAction => ({
  _id: 'msngr_r_suggest_offer',
  name: 'Условия работы',
  url: appLink('client_chat', {sub2: orderId, offer_modal_source: 'CHAT'}),
})

/** What a specialist may do once the talk with the client has begun. */
export function usualActions(world: World): ChatAction[] {
  const chats = world.use(createChats)
  const agree: ChatAction = {
    _id: 'msngr_p_p_nazn',
    name: 'Мы договорились',
    run(chat) {
      chats.update(chat, {actions: [reviewClient(chat.messenger.relValue)]})
      chats.botWrites(chat, {text: 'Вы сообщили, что договорились с клиентом.', isRead: true})
    },
  }
  return [agree, REFUSE]
}

export const openSupportChat = (world: World, account: Account, orderId: string) =>
  world
    .use(createChats)
    .openOrderChat(account, orderId, {type: 'MSNGR_ADMIN_PREP', partner: SUPPORT, icebreakers: []})

/** Gives the chat with the client. Chats that are there already stay as they are. */
export function openOrderChats(world: World, account: Account, orderId: string) {
  const chat = world.use(createChats).openOrderChat(account, orderId, {actions: usualActions(world)})
  openSupportChat(world, account, orderId)
  return chat
}

/** The bid's text is the first message. */
export function openChatsAfterBid(world: World, account: Account, orderId: string, text?: string) {
  const chats = world.use(createChats)
  const chat = openOrderChats(world, account, orderId)
  const offering = kindOf({id: orderId}) === 'safeDeal' ? [suggestOffer(orderId)] : []
  chats.update(chat, {writable: true, status: 'ACTIVE', actions: [...offering, ...usualActions(world)]})
  if (text) chats.specialistWrites(chat, text)
  else chats.botWrites(chat, {text: 'Клиент получил ваш отклик.', isRead: true})
  announceOrder(world, account, orderId)
}

/** What each chat offered before the order was refused. */
const offeredBefore = new WeakMap<Chat, ChatAction[]>()

/** Tells a refusal, or that it was taken back, in the chat with the client. */
export function noteRefusal(world: World, account: Account, orderId: string, isRefused: boolean) {
  const chats = world.use(createChats)
  const chat = chats.orderChat(account, orderId)
  if (!chat?.isActive) return
  if (isRefused) offeredBefore.set(chat, chat.actions)
  chats.update(chat, {actions: isRefused ? [] : (offeredBefore.get(chat) ?? chat.actions)})
  const text = isRefused ? 'Вы отказались от заказа.' : 'Вы вернулись к заказу.'
  chats.botWrites(chat, {text, isRead: true})
}
