/*
 * Works out the price texts of an order for one specialist, with the most binding source first. A
 * confirmed price or, on a won order, the specialist's own price stands alone. Otherwise the
 * client's prices are listed, after the specialist's own if there is one. The result may be empty,
 * and its first entry is the card's short price.
 */
import type {Account} from '../../contract'
import type {World} from '../../world'
import {createBids} from '../bids/createBids'
import {priceUnitsOf} from '../bids/priceUnits'
import {createOrderHistory, isWon} from '../board/createOrderHistory'
import type {Order} from '../board/order'
import {priceText} from '../board/snippet'
import {createOffers, priceOf} from '../orderOffers/createOffers'
import {confirmedPriceOf} from '../standard/conditions'

/** The price that the specialist has named, last by the terms of the work. */
function ownPriceOf(world: World, order: Order, account: Account): string | undefined {
  const offer = world.use(createOffers).onOrder(account.id, order.id)
  if (offer) return priceText({amount: priceOf(offer), unit: '₽'})
  // No bid gives an empty object, so the amounts below are undefined and drop out.
  const {nk_stoim, nk_stoim_min, nk_stoim_max, nk_edizm} = world.use(createBids).find(account.id, order) ?? {}
  const unit = priceUnitsOf(order).find(({id}) => id === nk_edizm)?.text ?? order.price?.unit ?? '₽'
  // With both bounds the unit follows the upper one only, so it isn't written twice. An amount of
  // 0 counts as not named.
  const bounds = [
    {amount: nk_stoim, unit},
    {prefix: 'от', amount: nk_stoim_min, unit: nk_stoim_max ? '' : unit},
    {prefix: 'до', amount: nk_stoim_max, unit},
  ]
  return (
    bounds.flatMap(({amount, ...rest}) => (amount ? priceText({amount, ...rest}) : [])).join(' ') || undefined
  )
}

/** What the work costs, as one specialist sees it: what the client has named, until there is an agreed price. */
export function pricesOf(world: World, order: Order, account: Account): string[] {
  const confirmed = confirmedPriceOf(world, account.id, order.id)
  if (confirmed) return [priceText({amount: confirmed, unit: '₽'})]
  const own = ownPriceOf(world, order, account)
  if (own && isWon(world.use(createOrderHistory).of(account.id), order.id)) return [own]
  const named = [order.price, order.secondPrice].flatMap(price => (price ? priceText(price) : []))
  // A client's price with the same text as the specialist's own isn't repeated.
  return own ? [`Ваша цена: ${own}`, ...named.filter(price => price !== own)] : named
}
