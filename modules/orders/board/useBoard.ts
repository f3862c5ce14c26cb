import {useMemo} from 'react'
import {useInfiniteKeSearchBoardItemsQuery} from '~/entities/ke-orders-entity/board.generated'
import {type BoardOrder, ordersOfPages} from './boardOrders'

const PAGE_SIZE = 10
const BOARD = {filter: {}, useSavedFilter: true, allVerticals: true, pageSize: PAGE_SIZE}

type Board =
  | {status: 'loading'}
  | {status: 'failed'; retry: () => void}
  | {status: 'ready'; orders: BoardOrder[]; loadMore: () => void}

export function useBoard(): Board {
  const {data, isError, refetch, fetchNextPage, isFetching} = useInfiniteKeSearchBoardItemsQuery(BOARD, {
    initialPageParam: undefined,
    getNextPageParam: ({keSearchBoardItems}) =>
      keSearchBoardItems?.nextCursor ? {nextCursor: keSearchBoardItems.nextCursor} : undefined,
  })
  const orders = useMemo(() => ordersOfPages(data?.pages ?? []), [data])

  if (data) return {status: 'ready', orders, loadMore: () => !isFetching && fetchNextPage()}
  if (isError && !isFetching) return {status: 'failed', retry: refetch}
  return {status: 'loading'}
}
