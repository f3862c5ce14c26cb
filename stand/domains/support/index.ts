/*
 * Answers the help screen, the support chat and the list of recently viewed orders from which a
 * specialist picks one to ask about. It also registers the order fields that this list can show.
 * The help items and the separate FAQ query rely on one check, so they agree for the same caller.
 */
import type {QueryPrepLastViewedOrdersArgs} from '@vandro/network/schema.generated'
import {SAMPLE_ACCOUNTS} from '../../accounts'
import type {Caller, CreateDomain} from '../../contract'
import {siteOf} from '../../siteOf'
import {createOrderHistory} from '../board/createOrderHistory'
import {createOrders} from '../board/createOrders'
import {isOnlyRemote} from '../board/order'
import {createOrderFields} from '../orders/createOrderFields'
import {createSupportChats} from './createSupportChats'
import {helpItems} from './helpItems'

/** Whether frequent questions stand in front of the support chat. */
const hasFaq = ({account}: Caller) => account.id === SAMPLE_ACCOUNTS.andrey.id

export const domain: CreateDomain = world => {
  const supportChats = world.use(createSupportChats)
  const orderFields = world.use(createOrderFields)

  // An order that can only be done remotely shows that word in place of its district.
  orderFields.addOrderFields(order => ({
    orderTitle: order.title,
    descriptionPublic: order.description,
    region: isOnlyRemote(order) ? 'Дистанционно' : order.location.district.name,
    subjects: [order.title],
  }))

  function prepLastViewedOrders({first, after, search}: QueryPrepLastViewedOrdersArgs, caller: Caller) {
    const {opened} = world.use(createOrderHistory).of(caller.account.id)
    const words = search?.trim().toLowerCase() ?? ''
    // Copied first, because reverse works in place and would turn the stored history around. Ids
    // without an order are dropped by the empty array.
    const found = [...opened]
      .reverse()
      .flatMap(id => world.use(createOrders).byId(id) ?? [])
      .filter(({title}) => title.toLowerCase().includes(words))
    // A missing or unknown cursor gives −1 + 1 = 0, the start of the list. With five orders, first
    // 2 and the cursor on the second, start is 2, the page holds the third and fourth, and hasNext
    // is true as 4 < 5.
    const start = found.findIndex(({id}) => id === after) + 1
    const page = found.slice(start, start + (first ?? found.length))
    return {
      edges: page.map(order => ({order: orderFields.answer(order, caller), cursor: order.id})),
      pageInfo: {
        startCursor: page[0]?.id,
        endCursor: page.at(-1)?.id,
        hasPrev: start > 0,
        hasNext: start + page.length < found.length,
      },
    }
  }

  return {
    mobile: {getHelp: (_data, caller) => helpItems(siteOf(caller), hasFaq(caller))},
    query: {prepLastViewedOrders, supportFaqKeFormAvailable: (_arguments, caller) => hasFaq(caller)},
    mutation: {
      createIntercomContainer(_arguments, {account}) {
        const {id, messenger} = supportChats.chatOf(account)
        return {chat: {_id: id, messengerId: messenger.id, messengerExtId: messenger.relValue}}
      },
      // Getting the chat first means a new one is greeted before the order is written into it.
      chooseSupportChatAppealOrder: ({orderId}, {account}) =>
        supportChats.takeOrder(supportChats.chatOf(account), orderId),
    },
  }
}
