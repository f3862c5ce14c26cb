/*
 * Holds the server calls for packages: loading the offer, buying from the balance and searching
 * for services.
 */
import {apiV2RequestCreator} from '@vandro/network/mobileApi/apiV2RequestCreator'
import {mobileCall} from '@vandro/network/plainRequest'
import type {ZubsBuyRequest} from './packageRecords'
import {setParentsToSuggestItems} from './serviceSuggests'

export const fetchProfileSubscriptions = apiV2RequestCreator('getPrepZubsV2')

/** Gives the request; `purchase` sends it. */
export const ZubService = {
  buyFromBalance: (order: ZubsBuyRequest) => mobileCall('prepBuyZubsV2', order),
}

const fetchSubscriptionsSearchServices = apiV2RequestCreator('zubsSearchServices')

/**
 * A missing answer or list counts as no matches, while a failed request still rejects, so the
 * caller has to handle that.
 */
export async function fetchSubscriptionsSuggestData(type: string, term: string) {
  const answer = await fetchSubscriptionsSearchServices({type, term})
  return setParentsToSuggestItems(answer?.items ?? [])
}
