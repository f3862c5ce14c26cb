/*
 * Wraps the payment queries for the preview, the history and the refusals, and gives the
 * components flat lists with flags and loaders. Each hook passes its pages through `listOf`, which
 * also says whether more can be loaded. The two paged queries share one way of counting offsets,
 * and loads started by hand share the option `JOINING`.
 */
import {useFocusEffect} from '@react-navigation/native'
import {nonNullable} from '@vandro/utils'
import {useAtomValue} from 'jotai'
import {useCallback} from 'react'
import {profileIdAtom} from '~/entities/ke-profile-entity'
import {
  type BalanceTransactionPageFragment,
  useBalanceTransactionsPreviewQuery,
  useBalanceTransactionsTypesFilterQuery,
  useInfiniteBalanceTransactionsQuery,
  useInfinitePaymentRefusalsQuery,
} from '~/entities/payment'

type Page = BalanceTransactionPageFragment | null | undefined

/**
 * Null is removed twice, once from the list and once from its element, to match what `listOf`
 * returns.
 */
export type BalanceTransaction = NonNullable<
  NonNullable<BalanceTransactionPageFragment['transactions']>[number]
>

export const ALL_GROUPS = 'ALL'

const PAGE_SIZE = 20
const FIRST_PAGE = {offset: 0, limit: PAGE_SIZE}

/**
 * The first request has no page parameter and takes its offset from `FIRST_PAGE` in the variables.
 */
const BY_OFFSET = {
  initialPageParam: undefined,
  // Counts pages and not rows: after 2 pages the next offset is 40. This holds only while each
  // request keeps the limit at `PAGE_SIZE`. It never answers undefined, so the query's own sign of
  // a further page is of no use, and `hasMore` from the server decides.
  getNextPageParam: (_last: unknown, pages: unknown[]) => ({offset: pages.length * PAGE_SIZE}),
}

/** An ask while one is under way joins that one. */
const JOINING = {cancelRefetch: false}

const filtersOf = (group: string) => [{name: 'TRANSACTION_TYPE', value: group}]

/**
 * Missing pages and null operations are skipped. Only the last page tells whether there is more,
 * and no page means no.
 */
const listOf = (pages: Page[] = []) => ({
  transactions: pages.flatMap(page => page?.transactions ?? []).filter(nonNullable),
  hasMore: pages.at(-1)?.hasMore ?? false,
})

/** The three latest operations, anew at each focus of the screen. */
export function useTransactionsPreview() {
  const {data, isLoading, refetch} = useBalanceTransactionsPreviewQuery({
    prepId: useAtomValue(profileIdAtom),
    filters: filtersOf(ALL_GROUPS),
  })
  // Without `useCallback` the function would be new at each render and the focused screen would
  // refetch each time. `void` keeps the promise from being returned where a cleanup function is
  // expected.
  useFocusEffect(useCallback(() => void refetch(JOINING), [refetch]))
  return {isLoading, ...listOf([data?.balanceTransactions])}
}

/** The whole history of a group. Its pages are dropped with the group, so it is always shown from its beginning. */
export function useTransactionsData(group: string) {
  const filters = useBalanceTransactionsTypesFilterQuery(undefined)
  const history = useInfiniteBalanceTransactionsQuery(
    {prepId: useAtomValue(profileIdAtom), filters: filtersOf(group), ...FIRST_PAGE},
    {...BY_OFFSET, gcTime: 0},
  )
  // `isLoading` is true during any fetch of the history, a further page included. Rows already
  // shown are not hidden by it, but the sheet uses it to hold back a change of group.
  return {
    ...listOf(history.data?.pages.map(page => page.balanceTransactions)),
    isLoading: filters.isLoading || history.isFetching,
    isLoadingMoreData: history.isFetchingNextPage,
    transactionsFilters: filters.data?.balanceTransactionTypesFilter?.filter(nonNullable) ?? [],
    hasFailed: history.isError,
    reload: () => void history.refetch(JOINING),
    /** Loads the next page. */
    refetchTransactions: () => void history.fetchNextPage(JOINING),
  }
}

/** The commissions that the specialist refused to pay. */
export function usePaymentRefuseData() {
  // Unlike the history, this keeps the default caching, so callers with the same variables share
  // the loaded pages.
  const refusals = useInfinitePaymentRefusalsQuery(
    {prepId: useAtomValue(profileIdAtom), ...FIRST_PAGE},
    BY_OFFSET,
  )
  const {transactions, hasMore} = listOf(refusals.data?.pages.map(page => page.paymentRefusals))
  // `isLoading` covers only the first load, and `isFetching` every load, repeated ones and further
  // pages included.
  return {
    paymentRefusals: transactions,
    hasMore,
    isLoading: refusals.isLoading,
    isFetching: refusals.isFetching,
    hasFailed: refusals.isError,
    isLoadingMoreData: refusals.isFetchingNextPage,
    refetchPaymentRefusals: () => void refusals.refetch(JOINING),
    fetchNextPagePaymentRefusals: () => void refusals.fetchNextPage(JOINING),
  }
}
