/*
 * Turns changes in chats and orders into events for an account's subscribers, and answers the two
 * subscriptions. announceToList picks what to send for each kind of chat change: the messenger,
 * the message, the unread counts or some of these. announceOrder does the same for an order whose
 * status changed. The emitted views carry their occasion, which a subscription's wants compares
 * with the events it asked for; initial holds the state that the subscriber requested up front.
 */
import type {
  MessengerEventEnum,
  SubscriptionMessengersArgs,
  SubscriptionMessengersMessagesArgs,
} from '@vandro/network/schema.generated'
import type {Account, Caller, Domain} from '../../contract'
import type {World} from '../../world'
import {
  type Chat,
  type ChatChange,
  lastMessage,
  type Message,
  type Messenger,
  unreadCount,
} from '../chats/chat'
import {createChats} from '../chats/createChats'
import {createMessengerFields} from '../chats/messengerFields'
import {chatView, messageView} from '../chats/views'
import {createFilters} from './createFilters'

/** Travels with an event, so that each subscription can tell whether it asked for it. */
type Occasion = [{occasion: MessengerEventEnum; messengerType: string}]

/** Sends these messengers of one account to the subscribers of an event. */
export function announceMessengers(
  world: World,
  account: Account,
  messengers: Messenger[],
  occasion: MessengerEventEnum,
) {
  // All views of one call share an occasion, since wants reads only the first.
  const views = messengers.map(messenger => ({...world.use(createMessengerFields).view(messenger), occasion}))
  // An empty list is not sent: wants takes the occasion from the first element and would fail
  // without one.
  if (views.length > 0) world.emit('messengers', views, account.id)
}

/** An order has got another status, and perhaps another filter. */
export function announceOrder(world: World, account: Account, orderId: string) {
  const messenger = world.use(createChats).messengerOf(account, 'ORDER', orderId)
  if (!messenger) return
  announceMessengers(world, account, [messenger], 'MSG_ORDER_STATUS_CHANGED')
  // The order may have moved to another filter, which changes the counts by filter even with no
  // new message.
  for (const chat of messenger.chats) announceCounts(world, chat)
}

const messagesView = (world: World, chat: Chat, messages: Message[]) => ({
  ...world.use(createMessengerFields).view(chat.messenger),
  __typename: chat.messenger.relType === 'ORDER' ? 'OrderMessengerMessages' : 'IntercomMessengerMessages',
  messengerId: chat.messenger.id,
  chatsMessages: [{chat: chatView(chat), messages: messages.map(messageView)}],
})

function announceMessage(world: World, message: Message, occasion: MessengerEventEnum) {
  const {chat} = message
  world.emit(
    'messengersMessages',
    [{...messagesView(world, chat, [message]), occasion}],
    chat.messenger.account.id,
  )
}

function announceCounts(world: World, chat: Chat) {
  const {account, relType, relValue} = chat.messenger
  const filters = world.use(createFilters)
  // notShownCount is for this chat alone; the counts by type are for the whole account.
  const notice = {
    messengerType: relType,
    messengerExtId: relValue,
    containerId: chat.id,
    notShownCount: unreadCount(chat),
    notifyByMessengerType: {
      ORDER: {notShownCountByRkeFilterId: filters.unreadByFilter(account)},
      INTERCOM: {totalNotShownMessages: filters.unreadOfType(account, 'INTERCOM')},
    },
  }
  world.emit('MSG_MESSENGER_NOTIFY', notice, account.id)
}

/** Tells the account's sockets what a change in one chat means for the list and the badges. */
export function announceToList(world: World, change: ChatChange) {
  const {account, messenger, chat} = change
  // For other messengers the list stays empty, and announceMessengers then sends nothing.
  const ofOrders = messenger.relType === 'ORDER' ? [messenger] : []
  switch (change.event) {
    case 'MSG_CHAT_JOINED':
      return announceMessengers(world, account, ofOrders, change.event)
    case 'status':
      return announceMessengers(world, account, ofOrders, 'MSG_MESSENGER_CHATS_STATE_CHANGED')
    case 'MSG_CHAT_RECEIVED':
      // Must come before announceCounts: while the order is unlisted, its unread messages are
      // missing from the count of "open".
      world.use(createFilters).list(account, messenger.relValue)
      announceMessage(world, change.message, change.event)
      return announceCounts(world, chat)
    case 'MSG_CHAT_CHANGED':
    case 'MSG_CHAT_REMOVED':
      return announceMessage(world, change.message, change.event)
    case 'read': {
      // The specialist's own reading changes the badges; reading by the other side matters only
      // for the last message.
      if (change.reader === chat.me) return announceCounts(world, chat)
      // The list marks the specialist's last message as read.
      const last = lastMessage(chat)
      // With messages 5, 6 and 7 in the chat, nothing is sent when the client reads 5 and 6; once
      // 7 is read, it alone is announced.
      if (last && change.messages.includes(last)) announceMessage(world, last, 'MSG_CHAT_CHANGED')
    }
  }
}

export function listSubscriptions(world: World): Domain['subscription'] {
  const chats = world.use(createChats)

  return {
    messengers({messengersList, events, sendInitialState}: SubscriptionMessengersArgs, {account}: Caller) {
      // Messengers that are not found for the account are skipped.
      const named = (messengersList ?? []).flatMap(
        one => chats.messengerOf(account, one.messengerType, one.messengerExtId) ?? [],
      )
      return {
        initial:
          sendInitialState && named.length > 0 ? [named.map(world.use(createMessengerFields).view)] : [],
        wants: ([{occasion}]: Occasion) => events.includes(occasion),
      }
    },

    messengersMessages(args: SubscriptionMessengersMessagesArgs, {account}: Caller) {
      const missed = (args.messengersList ?? [])
        .flatMap(({chatsList}) => chatsList ?? [])
        .flatMap(({chatId, fromMessageId}) => {
          const chat = chats.chatOf(account, chatId)
          // Ids are compared as numbers, because as text "10" comes before "9". With fromMessageId
          // 9, messages 10 and 11 are sent.
          const messages = chat?.messages.filter(({id}) => Number(id) > Number(fromMessageId))
          return chat && messages?.length ? messagesView(world, chat, messages) : []
        })
      return {
        initial: args.sendInitialState && missed.length > 0 ? [missed] : [],
        // Without messengerTypes any type is accepted; an empty list accepts none.
        wants: ([{occasion, messengerType}]: Occasion) =>
          args.events.includes(occasion) &&
          (args.messengerTypes?.some(type => type === messengerType) ?? true),
      }
    },
  }
}
