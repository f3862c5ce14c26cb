/*
 * Turns each change in the chats into named socket events for the account concerned, and tells
 * which subscriptions want them. `announce` attaches an `occasion` with the event and chat to the
 * chat and message payloads, and the `wants` filters read it back, so the two halves must agree on
 * the payload's shape. Reactions are matched by chat id instead.
 */
import type {
  MessengerEventEnum,
  SubscriptionMessengerChatsArgs,
  SubscriptionMessengerMessagesArgs,
  SubscriptionMessengerMessagesReactionsArgs,
} from '@vandro/network/schema.generated'
import type {Caller, Domain} from '../../contract'
import type {World} from '../../world'
import type {Chat, ChatChange} from './chat'
import {createChats} from './createChats'
import {chatView, messageView, reactionView} from './views'

/** Travels with an event, so that each subscription can tell whether it asked for it. */
type Occasion = [{occasion: {event: MessengerEventEnum; chat: Chat}}]

/** Tells the account's sockets what has changed in its chats. */
export function announce(world: World, change: ChatChange) {
  const {chat, messenger} = change
  const emit = (name: string, payload: unknown) => world.emit(name, payload, change.account.id)
  // Says which chat an event is about; the read, typing and removal events carry it instead of an
  // `occasion`.
  const place = {containerId: chat.id, messengerType: messenger.relType, messengerExtId: messenger.relValue}

  switch (change.event) {
    case 'MSG_CHAT_JOINED':
    case 'status': {
      // 'status' is the store's own name for a change of state; subscribers ask for it by the
      // schema's name. A joined chat goes under the same name in both.
      const event = change.event === 'status' ? 'MSG_MESSENGER_CHATS_STATE_CHANGED' : change.event
      return emit('messengerChats', [{...chatView(chat), occasion: {event, chat}}])
    }
    case 'reactions': {
      const {message} = change
      // The full list is sent, not the difference, so a removed reaction shows by its absence.
      const reactions = message.reactions.map(reaction => reactionView(message, reaction))
      return emit('messengerMessagesReactions', {chatId: chat.id, messageId: message.id, reactions})
    }
    case 'read': {
      const users = [
        {userId: change.reader.id, userType: change.reader.type, extUserId: change.reader.extUserId},
      ]
      const shownMessages = change.messages.map(({id}) => ({messageId: id, users}))
      return emit('MSG_CHAT_WAS_READ', {...place, shownMessages})
    }
    case 'typing': {
      const {person, isWriting} = change
      // The specialist's own typing isn't echoed to the specialist's sockets.
      if (person !== chat.me)
        emit('MSG_IS_WRITING_TO_CHAT', {...place, extUserId: person.extUserId, isWriting})
      return
    }
    default: {
      // What remains are the received, changed and removed events, which all carry a message. A
      // new kind of change without one needs its own case above.
      const {event, message} = change
      // `chat` is a function, so its view is built when it is called and not at this point.
      emit('messengerMessages', [
        {chat: () => chatView(chat), messages: [messageView(message)], occasion: {event, chat}},
      ])
      // The server tells of a removal by a message of its own too, and the app hears both.
      if (event === 'MSG_CHAT_REMOVED')
        emit(event, {...place, id: message.id, isHiddenDeleted: message.isHiddenDeleted})
    }
  }
}

/**
 * Relation type, value and event must all match. Only the first item of the payload is looked at,
 * as `announce` sends one at a time.
 */
function isAskedFor({relType, relValue, events}: SubscriptionMessengerChatsArgs, [{occasion}]: Occasion) {
  const {messenger} = occasion.chat
  return messenger.relType === relType && messenger.relValue === relValue && events.includes(occasion.event)
}

export const chatSubscriptions = (world: World): Domain['subscription'] => ({
  messengerChats(args: SubscriptionMessengerChatsArgs, {account}: Caller) {
    // Looking up the messenger also runs the account's samples, so the initial state includes
    // them.
    const messenger = world.use(createChats).messengerOf(account, args.relType, args.relValue)
    return {
      initial: args.sendInitialState && messenger ? [messenger.chats.map(chatView)] : [],
      wants: (event: Occasion) => isAskedFor(args, event),
    }
  },
  messengerMessages: (args: SubscriptionMessengerMessagesArgs) => ({
    // Without `chatsList` every chat of the messenger passes; an empty list lets none through.
    wants: (event: Occasion) =>
      isAskedFor(args, event) &&
      (args.chatsList?.some(({chatId}) => chatId === event[0].occasion.chat.id) ?? true),
  }),
  messengerMessagesReactions: ({chatIds}: SubscriptionMessengerMessagesReactionsArgs) => ({
    wants: ({chatId}: {chatId: string}) => chatIds.includes(chatId),
  }),
})
