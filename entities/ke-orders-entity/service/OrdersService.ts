import {$$_startPerf, $$_stopPerf, PerfKeysOrderList} from '@vandro/analytics/performance'
import type {KeSearchAreaInput, KeSearchBoardCountTypeEnum} from '@vandro/network/schema.generated'
import {isBoardItemByType} from '../items/BoardItem'
import {convertKeSearchSnippetToSnippetData} from '../items/snippets'
import type {BoardPage, NormalizedBoardPage} from './BoardPage'
import {
  type KeSearchBoardItemsQuery,
  type KeSearchBoardItemsQueryVariables,
  useKeSearchBoardItemsQuery,
} from './boardItems.generated'
import {
  type KeSearchBoardItemsCountQueryVariables,
  useKeSearchBoardItemsCountQuery,
} from './boardItemsCount.generated'
import {normalizeOrders} from './normalizeOrders'
import {useKeSearchSingleSnippetQuery} from './singleSnippet.generated'

export type OrdersSearch = Partial<KeSearchBoardItemsQueryVariables>

export interface CountSearch extends Partial<Omit<KeSearchBoardItemsCountQueryVariables, 'type'>> {
  type?: KeSearchBoardCountTypeEnum | Lowercase<KeSearchBoardCountTypeEnum>
  /** This and the next go with the variables, though the document doesn't declare them. */
  isHistoryFirst?: boolean
  searchArea?: KeSearchAreaInput
}

/** Every failure passes to the caller. */
export const OrdersService = {
  async getOrders(search: OrdersSearch): Promise<NormalizedBoardPage> {
    $$_startPerf(PerfKeysOrderList.OrdersRequest)
    const answer = await useKeSearchBoardItemsQuery.fetcher({...search, filter: search.filter ?? {}})()
    const page = convertKeSearchBoardItemsToFetchApiOrdersCard(answer)
    $$_stopPerf(PerfKeysOrderList.OrdersRequest)

    $$_startPerf(PerfKeysOrderList.NormalizeOrders)
    const items = normalizeOrders(page)
    $$_stopPerf(PerfKeysOrderList.NormalizeOrders)
    return {...page, ...items}
  },

  async getOrderCount({type, filter = {}, ...search}: CountSearch) {
    const countType = type?.toUpperCase() === 'FILTER' ? 'FILTER' : 'FRESH'
    const answer = await useKeSearchBoardItemsCountQuery.fetcher({...search, filter, type: countType})()
    return answer.keSearchBoardItemsCount?.count ?? 0
  },

  async getSingleSnippet({orderId}: {orderId: string}) {
    const {keSearchSingleSnippet: item} = await useKeSearchSingleSnippetQuery.fetcher({orderId})()
    return {
      snippetData: isBoardItemByType(item, 'SNIPPET') ? convertKeSearchSnippetToSnippetData(item) : undefined,
    }
  },
}

/** How many orders a filter that is not saved yet would find. */
export const getOrdersCount = ({type = 'filter', ...search}: CountSearch) =>
  OrdersService.getOrderCount({...search, type})

function convertKeSearchBoardItemsToFetchApiOrdersCard({
  keSearchBoardItems: board,
}: KeSearchBoardItemsQuery): BoardPage {
  if (!board) throw new Error('The answer to KeSearchBoardItems holds no board')
  return {
    serverTs: board.serverTs,
    totalCount: board.totalCount,
    orders: board.items?.filter(item => item !== null) ?? [],
    nextCursor: board.nextCursor ?? '',
    analytics: board.analytics ?? {},
  }
}
