import {queryCache} from '@vandro/ke-common/loading/queryCache'
import {useAtomValue} from 'jotai'
import {profileIdAtom} from '~/entities/ke-profile-entity'
import {type OrderOffersHistoryQuery, useOrderOffersHistoryQuery} from './history.generated'

const orderOffersOf = (answer?: OrderOffersHistoryQuery) => answer?.profiles?.[0]?.orderOffers

export type OrderOffers = NonNullable<ReturnType<typeof orderOffersOf>>
export type BalanceHistory = NonNullable<OrderOffers['balanceHistory']>

/** The held money, the offers and the payout methods: one answer for the balance tab, the history and its sheets. */
export function useOffersHistory() {
  const id = useAtomValue(profileIdAtom)
  return useOrderOffersHistoryQuery({id}, {enabled: !!id, select: orderOffersOf})
}

/** Gives what is held once the answer's readers have loaded it again. Never fails. */
export async function reloadOffersHistory(id: string) {
  const queryKey = useOrderOffersHistoryQuery.getKey({id})
  await queryCache.invalidateQueries({queryKey})
  return orderOffersOf(queryCache.getQueryData(queryKey))
}
