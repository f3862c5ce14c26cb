/*
 * Opens a specialist's chat with support, greets them there with a choice of topics and lets them
 * attach an order to their question. Both the bot's topic and the domain's mutation attach orders
 * through the same method.
 */
import type {Account} from '../../contract'
import type {World} from '../../world'
import {createOrders} from '../board/createOrders'
import type {Action, Chat} from '../chats/chat'
import {createChats} from '../chats/createChats'
import {SUPPORT} from '../chats/people'

const ASK_ORDER = {_id: 'intercom-ask-order-num', name: 'Выбрать заказ'}

/** Each specialist's one chat with support, and the bot that meets them there. */
export function createSupportChats(world: World) {
  const chats = world.use(createChats)

  // Writes the order as the specialist's own message and then the bot's reply, in that order. When
  // no order is found it writes nothing and returns false.
  function takeOrder(chat: Chat, orderId?: string | null) {
    const order = world.use(createOrders).byId(orderId ?? '')
    if (!order) return false
    chats.specialistWrites(chat, {text: `Заказ № ${order.id}: ${order.title}`, intercomOrderId: order.id})
    chats.botWrites(chat, 'Нашли ваш заказ. Напишите, что случилось, — оператор ответит в этом чате.')
    return true
  }

  const topics: Action[] = [
    {
      _id: 'order-picked',
      type: 'wizard',
      wizardId: 'order-picked',
      label: 'Вопрос по заказу',
      // The result is dropped, so an order that is not found passes silently here.
      run: ({chat}, orderId) => void takeOrder(chat, orderId),
    },
    {_id: 'money', type: 'route', label: 'Вопрос об оплате'},
  ]

  function chatOf(account: Account) {
    const chat = chats.open(account, 'INTERCOM', `9${account.id}`, {
      type: 'INTERCOM_ADMIN_ANON',
      partner: SUPPORT,
      actions: [ASK_ORDER],
    })
    // Greets only in an empty chat, so asking for the chat again does not repeat the greeting.
    if (chat.messages.length === 0)
      chats.botWrites(chat, {text: 'Здравствуйте! С чем вам помочь?', routes: topics, isRead: true})
    return chat
  }

  return {chatOf, takeOrder}
}
