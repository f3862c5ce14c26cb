import type {
  KeSearchAreaInput,
  KeSearchEntityInput,
  QueryKeSearchBoardItemsArgs,
} from '@vandro/network/schema.generated'
import type {World} from '../../world'
import {createSavedFilters} from '../filters/createSavedFilters'
import {matchesFilter} from '../filters/matchesFilter'
import {liesInCell} from '../map/cells'
import {createOrderHistory} from './createOrderHistory'
import {createOrders} from './createOrders'
import type {Order} from './order'
import {findSearchEntity} from './searchEntities'
import {createWordSearch, searchableText} from './searchWords'
import {splitQuery} from './splitQuery'

export type BoardSearch = Pick<
  QueryKeSearchBoardItemsArgs,
  'filter' | 'useSavedFilter' | 'searchQuery' | 'searchEntities' | 'coordinates' | 'clusterId'
>

/** The orders that a search finds for one specialist, the newest first. */
export function findOrders(world: World, accountId: string, search: BoardSearch): Order[] {
  const filter = search.useSavedFilter ? world.use(createSavedFilters).of(accountId) : search.filter
  const {refused, closed} = world.use(createOrderHistory).of(accountId)
  const isMeant = readSearchText(search.searchQuery ?? '', search.searchEntities ?? [])

  return world
    .use(createOrders)
    .all()
    .filter(
      order =>
        !refused.has(order.id) &&
        !closed.has(order.id) &&
        matchesFilter(order, filter) &&
        isMeant(order) &&
        (!search.clusterId || liesInCell(order.location, search.clusterId)) &&
        (!search.coordinates || isInside(order, search.coordinates)),
    )
}

function readSearchText(text: string, entities: KeSearchEntityInput[]) {
  const items = splitQuery(text, entities)
  const known = items.flatMap(({id, type}) => findSearchEntity(id, type) ?? [])
  const kinds = [...new Set(known.map(({type}) => type))]
  const words = items.filter(({id, type}) => !findSearchEntity(id, type)).map(({title}) => title)
  const hasWords = createWordSearch(words.join(' '))

  return (order: Order) =>
    kinds.every(kind => known.some(entity => entity.type === kind && entity.suits(order))) &&
    hasWords(searchableText(order))
}

export const isInside = (
  {location: {lat, lon}}: Order,
  {searchArea: {northEast, southWest}}: KeSearchAreaInput,
) => lat <= northEast.lat && lat >= southWest.lat && lon <= northEast.lon && lon >= southWest.lon
