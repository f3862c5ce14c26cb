import type {BidType} from '~/entities/order/BidType'
import type {Order} from '../board/order'
import {kindOf} from '../orderCard/orderKinds'

export const CONTACT_PRICE = 90

/** What an ordinary bid costs, before a discount and after it. One kind of order reckons it from the specialist's price. */
export function bidPriceOf(order: Order, ownPrice?: number | null) {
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

/** Names the offer that a form was drawn from. */
export const priceHashOf = (order: Order, kind: BidType) =>
  `${order.id}-${kind}-${kind === 'tm_utochn' ? CONTACT_PRICE : bidPriceOf(order).price}`
