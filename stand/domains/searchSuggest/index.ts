/*
 * Joins the search field to two shared stores, the history and the orders. A query only reads them
 * and passes one view of the past to both the hints and the rows; the mutations change the
 * caller's own history.
 */
import type {
  MutationAddSearchHistoryKEArgs,
  MutationRemoveSearchHistoryKEArgs,
  QuerySuggestSearchQueryKEArgs,
} from '@vandro/network/schema.generated'
import type {CreateDomain} from '../../contract'
import {createOrders} from '../board/createOrders'
import {splitQuery} from '../board/splitQuery'
import {createSearchHistory} from './createSearchHistory'
import {entityHints} from './entityHints'
import {historyRow, suggestRows} from './suggestRows'

export const domain: CreateDomain = world => {
  const history = world.use(createSearchHistory)
  const orders = world.use(createOrders)

  return {
    query: {
      suggestSearchQueryKE({searchQuery, entities}: QuerySuggestSearchQueryKEArgs, {account}) {
        const past = history.of(account.id)
        // Read on every query, so the titles of orders added since are suggested too.
        const titles = orders.all().map(({title}) => title)
        return {
          entities: entityHints(splitQuery(searchQuery, entities ?? []), past),
          suggests: suggestRows(searchQuery, past, titles),
        }
      },
    },
    mutation: {
      addSearchHistoryKE({searchQuery, entities}: MutationAddSearchHistoryKEArgs, {account}) {
        // The app sends a lone space too; a blank row would help nobody.
        if (!searchQuery.trim()) return null
        // Split before it is kept, so that recognised entities survive. With no typed text given,
        // the row comes back without any highlight.
        return historyRow(history.add(account.id, splitQuery(searchQuery, entities ?? [])))
      },
      removeSearchHistoryKE: ({itemId}: MutationRemoveSearchHistoryKEArgs, {account}) =>
        history.remove(account.id, itemId),
    },
  }
}
