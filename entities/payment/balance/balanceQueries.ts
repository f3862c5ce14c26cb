import {infiniteQueryOptions, queryOptions, useQuery} from '@tanstack/react-query'
import {BalanceService, FIRST_HISTORY_PAGE} from './BalanceService'

export const BALANCE = '@@zelko/balance'
export const BALANCE_PAGE = `${BALANCE}/BALANCE_PAGE`
export const BALANCE_TRANSACTIONS = `${BALANCE}/TRANSACTIONS`

export const BalancePage = queryOptions({
  queryKey: [BALANCE_PAGE],
  // The cache takes no `undefined`.
  queryFn: async () => (await BalanceService.getBalanceScreen()) ?? null,
})

/** One request serves the balance screen and all its blocks: the screen asks again at each focus. */
export const useBalancePage = () => useQuery({...BalancePage, refetchOnMount: false})

/** The older history, by months. No screen reaches it. */
export const TransactionsHistory = (monthOffset: number) =>
  infiniteQueryOptions({
    queryKey: [BALANCE_TRANSACTIONS, monthOffset],
    queryFn: ({pageParam}) => BalanceService.getTransactionsHistory(monthOffset, pageParam),
    initialPageParam: FIRST_HISTORY_PAGE,
    getNextPageParam: ({hasMore, minPTransId, minMTransId}) =>
      hasMore ? {minPTransId, minMTransId} : undefined,
    select: ({pages}) => pages.flatMap(({transactions}) => transactions),
  })
