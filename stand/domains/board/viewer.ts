/*
 * Gathers what an answer depends on besides the order, so that the code of the board needs neither
 * the world nor the caller.
 */
import type {Caller} from '../../contract'
import {siteOf} from '../../siteOf'
import type {World} from '../../world'
import {confirmedPriceOf} from '../standard/conditions'
import {createOrderHistory, type OrderHistory} from './createOrderHistory'
import {createOrders} from './createOrders'

/** For whom an answer is made. */
export interface Viewer {
  history: OrderHistory
  site: string
  /** Unix time in seconds. */
  now: number
  confirmedPriceOf(orderId: string): number | undefined
}

export const viewerOf = (world: World, caller: Caller): Viewer => ({
  history: world.use(createOrderHistory).of(caller.account.id),
  site: siteOf(caller),
  now: world.use(createOrders).time(),
  // Looked up anew at each call, whereas `now` stays as it was when the viewer was made.
  confirmedPriceOf: orderId => confirmedPriceOf(world, caller.account.id, orderId),
})
