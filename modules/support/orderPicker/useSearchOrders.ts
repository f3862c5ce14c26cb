import {chooseErrorLogLevel, DomainEnum} from '@vandro/ke-logger'
import {isEndOfSession} from '@vandro/network/session/watchSession'
import {useEffect, useMemo} from 'react'
import {showAlert} from '~/shared/ui/uikit'
import {type OrderFragment, useInfiniteGetLastViewedOrdersQuery} from './orderPicker.generated'

const PAGE_SIZE = 20

export type ViewState = 'loading' | 'error' | 'empty' | 'emptySearch' | 'list'

const isValidOrder = (order?: OrderFragment | null): order is OrderFragment => !!order?.id

/** The orders that the specialist has lately opened, page by page. */
export function useSearchOrders(prepId: string, search: string, isEnabled: boolean) {
  const {
    data,
    error,
    isFetching,
    isFetchedAfterMount,
    hasNextPage,
    isFetchingNextPage,
    fetchNextPage,
    refetch,
  } = useInfiniteGetLastViewedOrdersQuery(
    {prepId, first: PAGE_SIZE, search},
    {
      enabled: isEnabled,
      refetchOnMount: 'always',
      initialPageParam: undefined,
      getNextPageParam: ({prepLastViewedOrders: page}) =>
        page?.pageInfo?.hasNext ? {after: page.pageInfo.endCursor, last: PAGE_SIZE} : undefined,
    },
  )

  // The cache also holds failures of an earlier visit, which have been told already.
  const failure = isFetchedAfterMount ? error : null
  useEffect(() => {
    if (!failure || isEndOfSession(failure)) return
    showAlert({
      title: 'Что-то пошло не так',
      message: 'Пожалуйста, попробуйте позже.',
      withCancelButton: false,
    })
    chooseErrorLogLevel(
      {error: failure, tags: [DomainEnum.SUPPORT_APPEALS]},
      'failed to request GetLastViewedOrders query',
    )
  }, [failure])

  // New rows make the list ask for the next page again, and one that fails would be asked for without end.
  const orders = useMemo(
    () =>
      data?.pages
        .flatMap(page => page.prepLastViewedOrders?.edges?.map(edge => edge?.order) ?? [])
        .filter(isValidOrder) ?? [],
    [data],
  )

  function getViewState(): ViewState {
    // A failed next page leaves the loaded orders and the choice among them as they are.
    if (!data) return error && !isFetching ? 'error' : 'loading'
    if (orders.length > 0) return 'list'
    return search.trim() ? 'emptySearch' : 'empty'
  }

  return {
    orders,
    viewState: getViewState(),
    isFetchingNextPage,
    refetch: () => void refetch(),
    fetchNextPage() {
      if (hasNextPage && !isFetchingNextPage) void fetchNextPage()
    },
  }
}
