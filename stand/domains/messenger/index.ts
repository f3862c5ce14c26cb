/*
 * Joins the messenger's parts into one domain. On creation it registers the chat forms, the sample
 * chats and the extra fields of orders, messengers and the user, and passes each reported chat
 * change to announceToList, which tells the subscribers. The resolvers then work on the stores
 * obtained through world.use, so the queries, mutations and subscriptions see the same chats.
 */
import type * as Schema from '@vandro/network/schema.generated'
import {GraphQLError} from 'graphql'
import type {Caller, CreateDomain} from '../../contract'
import {createBids} from '../bids/createBids'
import {createOrders} from '../board/createOrders'
import {createChats} from '../chats/createChats'
import {createMessengerFields} from '../chats/messengerFields'
import {createOrderFields} from '../orders/createOrderFields'
import {createMe} from '../profile/createMe'
import {addChatForms} from './chatForms'
import {createFilters, FILTER_TYPES} from './createFilters'
import {announceToList, listSubscriptions} from './listEvents'
import {listPage} from './listPage'
import {LIST_BANNERS, newbieBidCounter} from './offers'
import {openOrderChats} from './orderChats'
import {orderSummary} from './orderSummary'
import {addSampleChats} from './sampleChats'

/** The list of a specialist's conversations, its filters and its counts. The chats themselves are in `chats/`. */
export const domain: CreateDomain = world => {
  const chats = world.use(createChats)
  const filters = world.use(createFilters)
  const orders = world.use(createOrders)
  const orderFields = world.use(createOrderFields)
  const me = world.use(createMe)

  addChatForms(world)
  chats.addSamples(account => addSampleChats(world, account))
  chats.onChange(change => announceToList(world, change))

  orderFields.addOrderFields((order, caller) => orderSummary(world, order, caller))
  // relValue is taken for an order's id; a messenger whose relValue names no known order gets no
  // order here.
  world.use(createMessengerFields).add(({relValue}) => ({
    order(_args: unknown, caller: Caller) {
      const order = orders.byId(relValue)
      return order && orderFields.answer(order, caller)
    },
  }))

  me.addUserFields({
    rkeMessengerFilterTypes: () => FILTER_TYPES,
    // Turns {open: 3, archive: 0} into one record per filter: open with 3 and archive with 0.
    rkeFilterInboxTotals: (_args, {account}) =>
      Object.entries(filters.unreadByFilter(account)).map(([_id, totalNotShownCount]) => ({
        _id,
        totalNotShownCount,
      })),
    inboxTotals: ({relType}: Schema.UserInboxTotalsArgs, {account}) => ({
      totalNotShownCount: filters.unreadOfType(account, relType),
    }),
    rkeMessengersByFilter: (args, {account}) => listPage(world, account, args),
    canJoinNK: ({orderId}: Schema.UserCanJoinNKArgs) => Boolean(orders.byId(orderId)),
  })

  return {
    query: {
      keMessengersListBanner: (_args, {account}) => LIST_BANNERS[account.id],
      keProfileNewbieBidCounter: (_args, {account}) =>
        newbieBidCounter(account.id, world.use(createBids).of(account.id).length),
    },

    mutation: {
      joinChatsByRel({input}: Schema.MutationJoinChatsByRelArgs, caller) {
        // Checked first, so an unknown order opens no chats.
        if (!orders.byId(input.relValue)) throw new GraphQLError('No such order')
        openOrderChats(world, caller.account, input.relValue)
        return {me: me.answer(caller)}
      },

      obmenKont({input}: Schema.MutationObmenKontArgs, {account}) {
        const chat = chats.orderChat(account, input.orderId)
        // Without a chat nothing is written and published is false; the note itself goes in as
        // already read.
        if (chat) chats.botWrites(chat, {text: 'Вы посмотрели номер клиента.', isRead: true})
        return {published: Boolean(chat)}
      },

      readUserMessages(_args, {account}) {
        // flatMap goes through every chat; a check that stopped at the first unread message would
        // leave later chats unread. wasRead is false when no chat had anything to mark.
        const read = chats
          .messengersOf(account)
          .flatMap(messenger => messenger.chats.flatMap(chat => chats.read(chat, chat.me)))
        return {wasRead: read.length > 0}
      },
    },

    subscription: listSubscriptions(world),
  }
}
