import {useKePrepComfortSubscriptionQuery} from './comfortSubscription.generated'

export type {ComfortEntryPoint} from '@vandro/network/schema.generated'

/** The specialist's comfort subscription, or the offer of one. All who read it share one answer. */
export function usePrepComfortSubscriptionData() {
  const {data, refetch} = useKePrepComfortSubscriptionQuery(undefined)
  const subscription = data?.me?.profile?.kePrepComfortSubscription
  return {isActive: subscription?.isActive ?? false, entryButton: subscription?.entryPoint, refetch}
}
