import {queryCache} from '@vandro/ke-common/loading/queryCache'
import {useKePrepComfortSubscriptionQuery} from './comfortSubscription.generated'

/** The specialist's comfort subscription, or the offer of one. All who read it share one answer. */
export function usePrepComfortSubscriptionData() {
  const {data, refetch, isFetched, isLoading, isRefetching} = useKePrepComfortSubscriptionQuery(undefined)
  const subscription = data?.me?.profile?.kePrepComfortSubscription
  return {
    refetch,
    isFetched,
    isLoading,
    isRefetching,
    isActive: subscription?.isActive ?? false,
    canBuy: subscription?.canBuy ?? false,
    entryButton: subscription?.entryPoint,
    screenData: subscription?.screen,
    activeScreenData: subscription?.activeScreen,
    statistics: subscription?.statistics,
  }
}

/** For the steps of a purchase, which outlive the screen that began it. Never fails. */
export const refetchComfortSubscription = () =>
  queryCache.refetchQueries({queryKey: useKePrepComfortSubscriptionQuery.getKey(undefined)})
