import {SAMPLE_ACCOUNTS, TRADES} from '../../accounts'
import type {World} from '../../world'
import {MARINAS_ALONE} from '../orderCard/orderKinds'
import {createOrders} from './createOrders'
import {NEW_AT_START} from './mixedItems'

export interface DealStatus {
  text: string
  color: string
  /** In the list of chats, which colours by themes. */
  theme?: string
}

/** What one specialist did with the orders, by their ids. */
export interface OrderHistory {
  /** Opened the order's card. */
  opened: Set<string>
  /** Saw the order on the board. */
  seen: Set<string>
  refused: Set<string>
  /** Orders of somebody else. */
  closed: Set<string>
  /** What the specialist's deal has made of the order's own status. */
  statuses: Map<string, DealStatus>
}

const REFUSED: DealStatus = {text: 'Вы отказались от заказа', color: '#999999', theme: 'DISABLED'}

export const dealStatusOf = ({refused, statuses}: OrderHistory, orderId: string) =>
  refused.has(orderId) ? REFUSED : statuses.get(orderId)

const newHistory = (accountId: string, seen: string[], opened: string[] = []): OrderHistory => ({
  opened: new Set(opened),
  seen: new Set(seen),
  refused: new Set(),
  closed: new Set(accountId === SAMPLE_ACCOUNTS.marina.id ? [] : MARINAS_ALONE),
  statuses: new Map(),
})

/** The history of each account, kept until the stand is reset. */
export function createOrderHistory(world: World) {
  const orders = world.use(createOrders)
  // Every third order of their trade. The newcomers have opened none.
  const openedBy = (trade: number[]) =>
    orders
      .all()
      .flatMap(({id, specialty}, index) => (index % 3 === 0 && trade.includes(specialty.id) ? id : []))
  const seen = orders
    .all()
    .slice(NEW_AT_START)
    .map(({id}) => id)
  const histories = new Map(
    Object.entries(TRADES).map(([accountId, trade]) => [
      accountId,
      newHistory(accountId, seen, openedBy(trade)),
    ]),
  )

  return {
    of(accountId: string): OrderHistory {
      const history = histories.get(accountId) ?? newHistory(accountId, seen)
      histories.set(accountId, history)
      return history
    },
  }
}
