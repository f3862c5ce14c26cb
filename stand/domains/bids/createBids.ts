import type {BidData} from '~/entities/order/bid/mobileMethods'
import {SAMPLE_ACCOUNTS} from '../../accounts'
import type {Account} from '../../contract'
import type {World} from '../../world'
import {createOrderHistory} from '../board/createOrderHistory'
import type {Order} from '../board/order'
import {createChats} from '../chats/createChats'
import {moveDeal, openOrderChats, takeOrder} from '../messenger/orderChats'
import {hasSampleBid} from '../messenger/sampleDeals'
import {kindOf} from '../orderCard/orderKinds'

export interface Bid extends BidData {
  accountId: string
  /** Unix time in seconds. */
  at: number
}

/** Of a range the lower end, if it has one. */
export const namedPriceOf = ({nk_stoim, nk_stoim_min, nk_stoim_max}: BidData) =>
  nk_stoim ?? nk_stoim_min ?? nk_stoim_max

/** Who has answered which order. A specialist answers an order once. */
export function createBids(world: World) {
  const chats = world.use(createChats)
  const bids: Bid[] = []
  const of = (accountId: string) => bids.filter(bid => bid.accountId === accountId)

  function find(accountId: string, order: Order): Bid | undefined {
    const order_id = Number(order.id)
    const isDone = kindOf(order) === 'finished' && accountId === SAMPLE_ACCOUNTS.marina.id
    if (isDone || hasSampleBid(accountId, order.id)) return {accountId, order_id, at: order.updatedAt}
    return of(accountId).find(bid => bid.order_id === order_id)
  }

  return {
    /** Without the sample history. */
    of,
    find,

    /** The caller has taken its price. The bid's text is the first message. */
    place(account: Account, order: Order, data: BidData) {
      bids.push({...data, accountId: account.id, at: Math.floor(Date.now() / 1000)})
      order.answers++
      const price = namedPriceOf(data) ?? order.price?.amount
      // The hash names the form: a bid by "tml" or "tml_utochn" is paid for by a commission.
      if (price && data.price_hsh?.includes('-tml'))
        world.use(createOrderHistory).of(account.id).onCommission.set(order.id, price)
      if (kindOf(order) === 'autoAssigned') return takeOrder(world, account, order.id)
      const chat = openOrderChats(world, account, order.id)
      chats.update(chat, {writable: true, status: 'ACTIVE'})
      const text = data.nk_comment
      moveDeal(world, account, order.id, 'answered', text ? undefined : 'Клиент получил ваш отклик.')
      if (text) chats.specialistWrites(chat, text)
    },

    take: (account: Account, order: Order) => takeOrder(world, account, order.id),
  }
}
