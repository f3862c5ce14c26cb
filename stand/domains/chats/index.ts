/*
 * Puts the chats together as one domain: queries read the store from `createChats`, mutations
 * change it, and subscriptions and the upload route are attached beside them. Resolvers don't
 * notify sockets themselves; the change listener registered here does it for whatever alters the
 * store. Lookups go through the caller's account, so an id that belongs to another account finds
 * nothing.
 */
import type * as Schema from '@vandro/network/schema.generated'
import type {CreateDomain} from '../../contract'
import {actionMutations} from './actionMutations'
import {createUploads} from './chatPictures'
import {createChats} from './createChats'
import {announce, chatSubscriptions} from './liveEvents'
import {messageMutations} from './messageMutations'
import {createMessengerFields} from './messengerFields'
import {pageOf} from './pageOf'
import {chatView, messageView, picturesView} from './views'

export const domain: CreateDomain = world => {
  const chats = world.use(createChats)
  // Registered once for each domain created; a second registration would send the events twice.
  chats.onChange(change => announce(world, change))

  return {
    query: {
      messengerWithChats({relType, relValue}: Schema.QueryMessengerWithChatsArgs, {account}) {
        const messenger = chats.messengerOf(account, relType, relValue)
        return messenger && world.use(createMessengerFields).view(messenger)
      },

      messengerChatMessages(args: Schema.QueryMessengerChatMessagesArgs, {account}) {
        // A given `chatId` must match exactly. Without one, `initialMessagesFromFirstChat` takes
        // the messenger's first chat, and if that is off too, the answer is null.
        const chat = chats
          .messengerOf(account, args.messengerType, args.messengerExtId)
          ?.chats.find(({id}) => (args.chatId ? id === args.chatId : args.initialMessagesFromFirstChat))
        if (!chat) return null
        const page = pageOf(chat.messages, args.page)
        return {...page, chat: chatView(chat), messages: page.messages.map(messageView)}
      },

      // Unknown ids drop out silently. Edits are kept in milliseconds but given in whole seconds,
      // rounded down: 5999 becomes 5.
      getMessageChangesById: ({messageIds}: Schema.QueryGetMessageChangesByIdArgs, {account}) =>
        messageIds
          .flatMap(id => chats.messageOf(account, id) ?? [])
          .flatMap(message =>
            message.changes.map(({id, at, text, pictures}) => ({
              id,
              messageId: message.id,
              timestamp: Math.floor(at / 1000),
              text,
              parsedText: text,
              ...picturesView(message.chat, pictures),
            })),
          ),
    },

    mutation: {
      ...messageMutations(world),
      ...actionMutations(world),
      isWritingTextToChat({input}: Schema.MutationIsWritingTextToChatArgs, {account}) {
        const chat = chats.chatOf(account, input.chatId)
        // Reported as the specialist's typing. `published` is false when the account has no such
        // chat.
        if (chat) chats.type(chat, chat.me, input.isWriting)
        return {published: Boolean(chat)}
      },
    },

    subscription: chatSubscriptions(world),
    routes: [world.use(createUploads).route],
  }
}
