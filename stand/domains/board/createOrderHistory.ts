import {SAMPLE_ACCOUNTS} from '../../accounts'
import type {World} from '../../world'
import {createOrders} from './createOrders'

/** What one specialist did with the orders, by their ids. */
export interface OrderHistory {
  /** Opened the order's card. */
  opened: Set<string>
  /** Saw the order on the board. */
  seen: Set<string>
  refused: Set<string>
}

/** The history of each account, kept until the stand is reset. */
export function createOrderHistory(world: World) {
  const orders = world.use(createOrders)
  const histories = new Map<string, OrderHistory>(
    Object.values(SAMPLE_ACCOUNTS)
      .filter(({state}) => state !== 'registration')
      .map(({id}) => {
        // Every ninth order, and not the same ones for everybody.
        const opened = orders.all().filter((_order, index) => index % 9 === Number(id) % 9)
        return [id, {opened: new Set(opened.map(order => order.id)), seen: new Set(), refused: new Set()}]
      }),
  )

  return {
    of(accountId: string): OrderHistory {
      const history = histories.get(accountId) ?? {opened: new Set(), seen: new Set(), refused: new Set()}
      histories.set(accountId, history)
      return history
    },
  }
}
