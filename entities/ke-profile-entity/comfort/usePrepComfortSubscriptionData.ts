import {loadAnew} from '@vandro/ke-common/loading/queryCache'
import {getDefaultStore} from 'jotai'
import {profileIdAtom} from '../profileAtoms'
import {useKePrepComfortSubscriptionQuery} from './comfortSubscription.generated'

/** The specialist's comfort subscription, or the offer of one. All who read it share one answer. */
export function usePrepComfortSubscriptionData() {
  const {data, dataUpdatedAt, refetch, isFetched, isLoading, isRefetching} =
    useKePrepComfortSubscriptionQuery(undefined)
  const subscription = data?.me?.profile?.kePrepComfortSubscription
  return {
    refetch,
    loadedAt: dataUpdatedAt,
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
export async function refetchComfortSubscription() {
  // A step may outlive its account too, and a question without a session would restart the login.
  if (!getDefaultStore().get(profileIdAtom)) return
  await loadAnew({queryKey: useKePrepComfortSubscriptionQuery.getKey(undefined), refetchType: 'all'})
}

/** What the marketplace says now. Fails when it gives no answer. */
export async function fetchComfortSubscription() {
  const {me} = await useKePrepComfortSubscriptionQuery.fetcher(undefined)()
  return me?.profile?.kePrepComfortSubscription
}
