/*
 * Fetches the server's list of filters, either plainly or with the time from request to answer
 * measured around it.
 */
import {$$_startPerf, $$_stopPerf, PerfKeysFilters} from '@vandro/analytics/performance'
import {loadPatiently} from '@vandro/ke-common/loading/queryCache'
import type {BoardFilterItem} from './BoardFilterItem'
import {useKeSearchBoardFilterQuery} from './filters.generated'

export const OrdersFilterService = {
  async fetchOrdersFilter(): Promise<{filterParams: BoardFilterItem[]}> {
    const {keSearchBoardFilter} = await loadPatiently(useKeSearchBoardFilterQuery.fetcher(undefined))
    // A null answer becomes an empty list, which `hasFilterListAtom` still takes for a list that
    // has not come.
    return {filterParams: keSearchBoardFilter ?? []}
  },
}

export async function loadOrderFilterWithPerformance() {
  $$_startPerf(PerfKeysFilters.Load)
  const answer = await OrdersFilterService.fetchOrdersFilter()
  $$_stopPerf(PerfKeysFilters.Load)
  return answer
}
