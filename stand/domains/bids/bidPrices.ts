import type {BidType} from '~/entities/order/BidType'
import type {Account} from '../../contract'
import type {World} from '../../world'
import type {Order} from '../board/order'
import {createComfortStates} from '../comfortSubscription/createComfortStates'
import {kindOf} from '../orderCard/orderKinds'
import {createPayments} from '../payments/createPayments'
import {createPackages} from '../subscriptions/createPackages'

export const CONTACT_PRICE = 90

export interface BidPrice {
  /** Before the discounts. */
  base: number
  price: number
}

/** What an ordinary bid costs. One kind of order reckons it from the specialist's price. */
export function usualBidPriceOf(order: Order, ownPrice?: number | null): BidPrice {
  switch (kindOf(order)) {
    case 'exactPrice': {
      const base = Math.min(500, 50 + Math.round((ownPrice ?? 0) / 200) * 10)
      return {base, price: base * 0.9}
    }
    case 'leadGeneration':
      return {base: 171, price: 171}
    case 'standard':
      return {base: 150, price: 0}
    default: {
      const price = 80 + (Number(order.id) % 12) * 10
      return {base: price, price}
    }
  }
}

/** What it costs this specialist, whose subscription may make it cheaper, and whose package has paid for it. */
export function bidPriceOf(world: World, account: Account, order: Order, ownPrice?: number | null): BidPrice {
  const usual = usualBidPriceOf(order, ownPrice)
  if (world.use(createPackages).packageFor(account.id, order)) return {base: usual.price, price: 0}
  const discount = world.use(createComfortStates).bidDiscountOf(account.id)
  const price = discount ? Math.round((usual.price * (100 - discount)) / 100) : usual.price
  // The pay panel takes the bonuses off the price that it strikes out.
  const {bonus} = world.use(createPayments).splitBidPrice(account, price)
  return {base: price > 0 && bonus > 0 ? price : usual.base, price}
}

/** Names the offer that a form was drawn from. */
export const priceHashOf = (order: Order, kind: BidType, {price}: BidPrice) =>
  `${order.id}-${kind}-${kind === 'tm_utochn' ? CONTACT_PRICE : price}`
