/*
 * Turns a board search into the list of orders that one specialist may see. `findOrders` gathers
 * what it needs to know of the account, picks the candidates either by words and entities or by
 * suitability, and then narrows them by offer state, filter, map cell and area. It also tells the
 * order store what should arrive next, so a search changes later arrivals as well as reading the
 * present ones.
 */
import type {
  KeSearchAreaInput,
  KeSearchEntityInput,
  QueryKeSearchBoardItemsArgs,
} from '@vandro/network/schema.generated'
import {SAMPLE_ACCOUNTS} from '../../accounts'
import type {World} from '../../world'
import {createSavedFilters} from '../filters/createSavedFilters'
import {matchesFilter} from '../filters/matchesFilter'
import {liesInCell} from '../map/cells'
import {sampleDealOf} from '../messenger/sampleDeals'
import {createOrderHistory, isOnOffer} from './createOrderHistory'
import {createOrders} from './createOrders'
import {createSuitability} from './createSuitability'
import type {Order} from './order'
import {findSearchEntity} from './searchEntities'
import {bestMatches} from './searchWords'
import {splitQuery} from './splitQuery'

export type BoardSearch = Pick<
  QueryKeSearchBoardItemsArgs,
  'filter' | 'useSavedFilter' | 'searchQuery' | 'searchEntities' | 'coordinates' | 'clusterId'
>

export const isTextSearch = ({searchQuery, searchEntities}: BoardSearch) =>
  Boolean(searchQuery?.trim() || searchEntities?.length)

const {marina} = SAMPLE_ACCOUNTS

/** The orders that have long been Marina's are offered to nobody else. */
export const isFreeFor = (accountId: string, {id}: Order) =>
  accountId === marina.id || !sampleDealOf(marina.id, id)

/** The orders that a search finds for one specialist, the newest first. Words search the whole marketplace. */
export function findOrders(world: World, accountId: string, search: BoardSearch): Order[] {
  const filter = search.useSavedFilter ? world.use(createSavedFilters).of(accountId) : search.filter
  const history = world.use(createOrderHistory).of(accountId)
  const orders = world.use(createOrders)
  const suits = world.use(createSuitability).of(accountId)
  const isFree = (order: Order) => isOnOffer(history, order.id) && isFreeFor(accountId, order)
  // Stands before the call of `all()` below, which may bring in orders that are due. The store
  // holds one such predicate, so the latest search by any account decides what comes.
  orders.want(order => suits(order) && isFree(order))

  const meant = isTextSearch(search)
    ? ordersFor(search.searchQuery ?? '', search.searchEntities ?? [], orders.all())
    : orders.all().filter(suits)
  return meant.filter(
    order =>
      isFree(order) &&
      matchesFilter(order, filter) &&
      (!search.clusterId || liesInCell(order.location, search.clusterId)) &&
      (!search.coordinates || isInside(order, search.coordinates)),
  )
}

function ordersFor(text: string, entities: KeSearchEntityInput[], all: readonly Order[]) {
  const items = splitQuery(text, entities)
  const known = items.flatMap(({id, type}) => findSearchEntity(id, type) ?? [])
  const kinds = [...new Set(known.map(({type}) => type))]
  // Entities that `findSearchEntity` doesn't know are searched for by their titles, as plain
  // words.
  const words = items.filter(({id, type}) => !findSearchEntity(id, type)).map(({title}) => title)
  // Entities of one type are alternatives, while different types must all be met: with A and B of
  // one type and C of another, an order needs A or B, and also C. Without known entities `kinds`
  // is empty and every order passes.
  const suiting = all.filter(order =>
    kinds.every(kind => known.some(entity => entity.type === kind && entity.suits(order))),
  )
  return bestMatches(suiting, words.join(' '))
}

export const isInside = (
  {location: {lat, lon}}: Order,
  {searchArea: {northEast, southWest}}: KeSearchAreaInput,
) => lat <= northEast.lat && lat >= southWest.lat && lon <= northEast.lon && lon >= southWest.lon
