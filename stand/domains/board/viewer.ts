import type {Caller} from '../../contract'
import type {World} from '../../world'
import {createOrderHistory, type OrderHistory} from './createOrderHistory'
import {createOrders} from './createOrders'

/** For whom an answer is made. */
export interface Viewer {
  history: OrderHistory
  /** The stand's address as the viewer reaches it, with the scheme: the pictures come from there. */
  site: string
  now: number
}

export const viewerOf = (world: World, {account, headers}: Caller): Viewer => ({
  history: world.use(createOrderHistory).of(account.id),
  site: `http://${headers.host}`,
  now: world.use(createOrders).time(),
})
