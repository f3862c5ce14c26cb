/*
 * Turns an order into the shape that the chat list and chat header read, from the viewpoint of the
 * calling account. Facts of the order itself are joined with what this account has done with it:
 * its bid, its deal status, its offer and, for prepared conversations, the kind of sample deal.
 * Two accounts can therefore get different summaries of the same order.
 */
import type {Caller} from '../../contract'
import type {World} from '../../world'
import {createBids} from '../bids/createBids'
import {dealStatusOf} from '../board/createOrderHistory'
import type {Order} from '../board/order'
import {viewerOf} from '../board/viewer'
import {clientOf} from '../orderCard/client'
import {kindOf} from '../orderCard/orderKinds'
import {pricesOf} from '../orderCard/pricesOf'
import {createOffers, STAGES} from '../orderOffers/createOffers'
import {createFilters} from './createFilters'
import {sampleDealOf} from './sampleDeals'

/**
 * Date counts in milliseconds, hence the factor: 86400 becomes 1970-01-02T00:00:00.000Z.
 */
const isoOf = (unixSeconds: number) => new Date(unixSeconds * 1000).toISOString()

/** The fields of the gateway's `Order` that the chats show. */
export function orderSummary(world: World, order: Order, caller: Caller) {
  const {account} = caller
  const viewer = viewerOf(world, caller)
  const dealKind = sampleDealOf(account.id, order.id)?.kind
  const bid = world.use(createBids).find(account.id, order)
  const client = clientOf(world, order, caller)
  // The address has no scheme, so a browser uses that of the page. Without a picture the value
  // stays falsy, and so does avatars below.
  const avatar = order.client.avatar && `//${caller.headers.host}${order.client.avatar}`
  const {district} = order.location

  // Only the first price is shown. If there is none, stoim is left undefined.
  const [price] = pricesOf(world, order, account)
  const status = dealStatusOf(viewer.history, order.id)
  // Remote means that no other place is possible; one more place beside 'remote' makes the
  // district appear instead. An empty list of places also counts as remote.
  const isRemote = order.places.every(place => place === 'remote')
  const offer = world.use(createOffers).onOrder(account.id, order.id)
  // Having an offer is enough to make the order a safe deal here, even if its kind is a different
  // one.
  const isSafeDeal = offer !== undefined || kindOf(order) === 'safeDeal'

  return {
    name: order.client.name,
    date: isoOf(order.updatedAt),
    isLidgen: dealKind === 'leadGeneration' || kindOf(order) === 'leadGeneration',
    rkeFilterId: world.use(createFilters).filterOf(account, order.id),
    lastRZayavkaDate: bid && isoOf(bid.at),
    orderClient: {isVerifiedPhone: client.isVerified},
    geoplaces: [{id: district.code, name: district.name, color: district.colors[0], lines: []}],
    orderOfferFlow: {isEnabled: isSafeDeal, transactionTitle: isSafeDeal ? 'Безопасная сделка' : null},
    listView: {
      subjects: [order.title],
      stoim: price && {s4stoim: price},
      status: {
        attention: false,
        s4status: status?.text,
        color4status: status?.color,
        statusTheme: status?.theme ?? 'DEFAULT',
      },
      avatars: avatar && {default: avatar, avatar35x45: avatar, avatar40x53: avatar, avatar75x100: avatar},
      region: isRemote ? 'Дистанционно' : null,
      alloc: isRemote ? null : district.name,
      has_zayavka_wait: dealKind === 'heldBid',
      tml_payment_status: offer?.stage === 'held' ? {message: STAGES.held.title, color: '#1BB577'} : null,
    },
  }
}
