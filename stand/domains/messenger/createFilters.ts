/*
 * Sorts an account's order chats under the filters of the chats list and counts the unread
 * messages for them. filterOf decides for one order; messengersUnder and unreadByFilter build on
 * it. The set of unlisted orders lives in the closure, so code that calls unlist, list or filterOf
 * must share one instance through world.use.
 */
import sumBy from 'lodash/sumBy'
import type {Account} from '../../contract'
import type {World} from '../../world'
import {createOrderHistory} from '../board/createOrderHistory'
import {type Messenger, unreadCount} from '../chats/chat'
import {createChats} from '../chats/createChats'

export const FILTER_TYPES = [
  {_id: 'open', title: 'Открытые', selected: true, sort: 1},
  {_id: 'archive', title: 'Архив', selected: false, sort: 2},
  {_id: 'all', title: 'Все', selected: false, sort: 3},
]

const unreadIn = (messengers: Messenger[]) =>
  sumBy(
    messengers.flatMap(({chats}) => chats),
    unreadCount,
  )

/** Under which filter of the chats list each order of a specialist stands. */
export function createFilters(world: World) {
  const chats = world.use(createChats)
  const unlisted = new Set<string>()
  // Two specialists can have chats about the same order, so the key names both.
  const keyOf = (account: Account, orderId: string) => `${account.id} ${orderId}`

  function filterOf(account: Account, orderId: string) {
    // A refusal wins over unlisting; null means under no filter, not even "all".
    if (world.use(createOrderHistory).of(account.id).refused.has(orderId)) return 'archive'
    return unlisted.has(keyOf(account, orderId)) ? null : 'open'
  }

  const messengersUnder = (account: Account, filterId: string) =>
    chats.messengersOf(account).filter(({relType, relValue}) => {
      // This is false for messengers that are not about an order and null for unlisted orders;
      // both are dropped whatever the filter.
      const own = relType === 'ORDER' && filterOf(account, relValue)
      return own && (filterId === 'all' || own === filterId)
    })

  return {
    filterOf,
    messengersUnder,
    /** Keeps an order out of every list until somebody writes in its chats. */
    unlist: (account: Account, orderId: string) => void unlisted.add(keyOf(account, orderId)),
    list: (account: Account, orderId: string) => void unlisted.delete(keyOf(account, orderId)),

    /** Without "all": the app adds the others up. */
    unreadByFilter: (account: Account) => ({
      open: unreadIn(messengersUnder(account, 'open')),
      archive: unreadIn(messengersUnder(account, 'archive')),
    }),
    // Does not ask filterOf, so unlisted orders count here too; without relType all messengers
    // count.
    unreadOfType: (account: Account, relType?: string | null) =>
      unreadIn(chats.messengersOf(account).filter(messenger => !relType || messenger.relType === relType)),
  }
}
