/*
 * Answers the app's requests about the board: a page of it, a count, a single order, the mark that
 * orders were seen, and the sheet about tariffs. A page goes from `findOrders` through
 * `boardPage`, which cuts it at the cursor, to `pageItems`, which makes the items to show. The
 * handlers share the order store and the histories of the world, so what one request marks as seen
 * or opened is there for the next.
 */
import type {
  MutationSaveKeSearchViewedSnippetArgs,
  QueryKeSearchBoardItemsArgs,
  QueryKeSearchBoardItemsCountArgs,
  QueryKeSearchSingleSnippetArgs,
} from '@vandro/network/schema.generated'
import type {CreateDomain} from '../../contract'
import {Refusal} from '../../refusal'
import {siteOf} from '../../siteOf'
import {createCommissions} from '../balance/createCommissions'
import {createPremium} from '../subscriptions/createPremium'
import {boardPage} from './boardPage'
import {createOrderHistory} from './createOrderHistory'
import {createOrders} from './createOrders'
import {findOrders, isTextSearch} from './findOrders'
import {nothingFound} from './nothingFound'
import {pageItems} from './pageItems'
import {toSnippet} from './snippet'
import {tariffDetails, unpaidOrders} from './tariffHelp'
import {viewerOf} from './viewer'

export const domain: CreateDomain = world => {
  const orders = world.use(createOrders)
  const histories = world.use(createOrderHistory)

  return {
    query: {
      keSearchBoardItems(search: QueryKeSearchBoardItemsArgs, caller) {
        const viewer = viewerOf(world, caller)
        // The app loads the board already under the registration form, before it is known who would suit.
        const isRegistering = caller.account.state === 'registration'
        const found = isRegistering ? [] : findOrders(world, caller.account.id, search)
        // An empty list during registration doesn't count as an empty board, so nothing tells the
        // newcomer that a search has failed; `pageItems` gets a page without orders instead.
        const isEmpty = !isRegistering && !found.length
        const needless = world.use(createPremium).needlessBlocks(caller.account.id)
        const page = boardPage(found, {
          cursor: search.nextCursor,
          pageSize: search.pageSize ?? 10,
          // Only the HISTORY sort brings opened orders to the front. Otherwise this is false for
          // each order, and the page keeps the sequence of `found`.
          isFirst: ({id}) => search.sort === 'HISTORY' && viewer.history.opened.has(id),
        })

        return {
          serverTs: viewer.now,
          totalCount: found.length,
          nextCursor: page.nextCursor,
          analytics: {boardSearchQuery: search.searchQuery ?? '', boardSearchUsed: isTextSearch(search)},
          items: isEmpty
            ? [nothingFound(world, caller.account.id, search)]
            : pageItems(search, page, found, viewer).filter(({type}) => !needless.includes(type)),
        }
      },

      keSearchBoardItemsCount({type, keSortUp, ...search}: QueryKeSearchBoardItemsCountArgs, {account}) {
        // The bound is exclusive: with `keSortUp` 1000 an order of 1000 is left out and one of
        // 1001 counts. For other types, or without a bound, 0 lets through whatever was found.
        const newerThan = type === 'FRESH' ? (keSortUp ?? 0) : 0
        return {
          count: findOrders(world, account.id, search).filter(order => order.updatedAt > newerThan).length,
        }
      },

      keSearchSingleSnippet({orderId}: QueryKeSearchSingleSnippetArgs, caller) {
        const order = orders.byId(orderId)
        return order ? toSnippet(order, viewerOf(world, caller)) : null
      },
    },

    mutation: {
      saveKeSearchViewedSnippet({snippetIds}: MutationSaveKeSearchViewedSnippetArgs, {account}) {
        // This is the set inside the history itself, so adding to it is all the saving there is.
        // Repeated ids change nothing.
        const {seen} = histories.of(account.id)
        for (const id of snippetIds) seen.add(id)
        return true
      },
    },

    mobile: {
      getTariffShutter({orderId, type}, caller) {
        // The id serves only as a check here: an unknown one is refused before either kind of
        // answer is built.
        if (!orders.byId(String(orderId))) throw new Refusal({id: 404, title: 'Заказ не найден'})
        if (type === 'details') return tariffDetails(siteOf(caller))
        const {toPay} = world.use(createCommissions).of(caller.account.id)
        // Commissions whose order the store doesn't know drop out of the list.
        return unpaidOrders(toPay.flatMap(({id}) => orders.byId(String(id)) ?? []))
      },
    },
  }
}
