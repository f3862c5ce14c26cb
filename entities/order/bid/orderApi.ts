/*
 * Gathers the server requests of the bid code in one object, whose methods the tests replace one
 * by one. The v2 methods get the order id as a number, the gateway gets ids as strings, and both
 * reads turn an answer without content into an error.
 */
import {fetchGQL} from '@vandro/network/gql/fetchGQL'
import {apiV2RequestCreator} from '@vandro/network/mobileApi/apiV2RequestCreator'
import {retry, retryOnNetworkErrorDefaultConfig} from '@vandro/network/retry'
import {GQL_QUERY_ORDER_LIST_VIEW_STATUSES} from '~/entities/messenger'
import type {OrderId} from '../details/orderDetailsActions'

async function getOrder(orderId: OrderId) {
  const answer = await apiV2RequestCreator('getOrder')({order_id: Number(orderId)})
  // bidNow reads full_view straight off the result. A missing order has to reject, or it would
  // pass for an order that has no bid yet.
  if (!answer?.order) throw new Error('The answer holds no order')
  return answer.order
}

async function getOrdersStatusesByIdsOnce(ids: string[]) {
  const request = {query: GQL_QUERY_ORDER_LIST_VIEW_STATUSES, variables: {ids}}
  const answer = await fetchGQL(request, {}, {credentialsMode: 'omit'}, true)
  if (!answer) throw new Error('The gateway gave no statuses')
  return answer
}

/** Each rejects when the server or the session is refused. No bid is retried: a lost answer may have been a success. */
export const orderApi = {
  getOrder,
  sendBidToOrder: apiV2RequestCreator('claimOrder'),
  sendBidPpkToOrder: apiV2RequestCreator('claimPpkOrder'),
  getPossiblePrice: apiV2RequestCreator('calcPrice'),
  takeOrder: (orderId: OrderId) => apiV2RequestCreator('assignPrepToOrder')({order_id: Number(orderId)}),
  addBeginClaimEvent: (orderId: OrderId) =>
    apiV2RequestCreator('addEvent')({order_id: Number(orderId), event: 'begin_claim'}),
  // Asking for statuses places nothing, so this request may be repeated.
  getOrdersStatusesByIds: (ids: string[]) =>
    retry(getOrdersStatusesByIdsOnce, retryOnNetworkErrorDefaultConfig)(ids),
}
