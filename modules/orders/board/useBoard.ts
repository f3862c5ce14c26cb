import {useMemo} from 'react'
import {useInfiniteKeSearchBoardItemsQuery} from '~/entities/ke-orders-entity/service/boardItems.generated'
import {type BoardOrder, ordersOfPages} from './boardOrders'

const PAGE_SIZE = 10
const BOARD = {filter: {}, useSavedFilter: true, allVerticals: true, pageSize: PAGE_SIZE}

/** A page that is not there yet. */
export type AwaitedPage = {status: 'loading'} | {status: 'failed'; retry: () => void}

type Board =
  AwaitedPage | {status: 'ready'; orders: BoardOrder[]; nextPage?: AwaitedPage; loadMore: () => void}

export function useBoard(): Board {
  const {data, isError, isFetching, hasNextPage, refetch, fetchNextPage} = useInfiniteKeSearchBoardItemsQuery(
    BOARD,
    {
      initialPageParam: undefined,
      getNextPageParam: ({keSearchBoardItems}) =>
        keSearchBoardItems?.nextCursor ? {nextCursor: keSearchBoardItems.nextCursor} : undefined,
    },
  )
  const orders = useMemo(() => ordersOfPages(data?.pages ?? []), [data])

  const awaited = (retry: () => void): AwaitedPage =>
    isError && !isFetching ? {status: 'failed', retry} : {status: 'loading'}
  if (!data) return awaited(() => refetch())

  const loadMore = () => fetchNextPage({cancelRefetch: false})
  return {status: 'ready', orders, nextPage: hasNextPage ? awaited(loadMore) : undefined, loadMore}
}
