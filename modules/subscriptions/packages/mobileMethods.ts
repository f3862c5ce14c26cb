/*
 * Adds the package calls to the shared `MobileMethods` contract by declaration merging, which
 * types their data and answers and does nothing at runtime.
 */
import type {SuggestItem} from '~/entities/suggest'
import type {PrepZubsRequest, SubscriptionsData, ZubsBuyAnswer, ZubsBuyRequest} from './packageRecords'

declare module '@vandro/network/mobileApi/mobileContract' {
  interface MobileMethods {
    getPrepZubsV2: {data: PrepZubsRequest; answer: SubscriptionsData}
    zubsSearchServices: {data: {type: string; term: string}; answer: {items: SuggestItem[]}}
    prepBuyZubsV2: {data: ZubsBuyRequest; answer: ZubsBuyAnswer}
  }
}
