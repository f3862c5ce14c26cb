/*
 * Decides whether an order passes a filter: services, places and price must all agree, and a part
 * that is missing or an empty list lets every order through.
 */
import type {KeSearchFrontFiltersInput} from '@vandro/network/schema.generated'
import type {Order} from '../board/order'
import {PLACES} from '../board/searchEntities'

export const matchesFilter = (order: Order, filter: KeSearchFrontFiltersInput) =>
  (!filter.specialties?.length || filter.specialties.includes(order.specialty.id)) &&
  (!filter.places?.length || isAtOneOf(order, filter.places)) &&
  hasWantedPrice(order, filter)

const isAtOneOf = (order: Order, ids: number[]) =>
  PLACES.some(({id, place}) => ids.includes(Number(id)) && order.places.includes(place))

/** An order without a price lies in no range: who wants both chooses both. */
function hasWantedPrice({price}: Order, {price: range, isPriceFree}: KeSearchFrontFiltersInput) {
  const hasRange = range?.from != null || range?.to != null
  if (!price) return isPriceFree || !hasRange
  // With only "no price" chosen, a priced order fails. With a range as well, the range decides:
  // for 1000 to 2000 an order at 1500 passes.
  if (!hasRange) return !isPriceFree
  return price.amount >= (range?.from ?? 0) && price.amount <= (range?.to ?? Number.POSITIVE_INFINITY)
}
