/*
 * Answers which orders to show beside the one that a specialist has opened. The choice turns on
 * their history: before they answer, it is orders of the same specialty; afterwards, visits near
 * that order which suit their profile. Either way the candidates are still on offer to this
 * account and free for it, and at most three are shown. The domain then turns them into snippets
 * and closes the list with a divider.
 */
import type {QueryKeSearchCrossSellItemsArgs} from '@vandro/network/schema.generated'
import sortBy from 'lodash/sortBy'
import type {Caller, CreateDomain} from '../../contract'
import type {World} from '../../world'
import {createOrderHistory, isAnswered, isOnOffer} from '../board/createOrderHistory'
import {createOrders} from '../board/createOrders'
import {createSuitability} from '../board/createSuitability'
import {isFreeFor} from '../board/findOrders'
import type {Order} from '../board/order'
import {toSnippet} from '../board/snippet'
import {viewerOf} from '../board/viewer'
import {degreesBetween} from '../map/cells'

const MOST_ORDERS = 3
/**
 * Turns a distance in degrees into kilometres, one degree of latitude being about 111. The limit
 * of 7 km is thus about 0.063 degrees.
 */
const KM_PER_DEGREE = 111
const NEAR_KM = 7

const kmBetween = (one: Order, other: Order) => KM_PER_DEGREE * degreesBetween(one.location, other.location)

/** Beside an order that is still open, orders of its kind; beside an answered one, what lies on the way to its client. */
function ordersBeside(world: World, opened: Order, {account}: Caller): Order[] {
  const history = world.use(createOrderHistory).of(account.id)
  // The opened order is left out by identity, which works because both it and this list come from
  // the same createOrders of the world.
  const others = world
    .use(createOrders)
    .all()
    .filter(order => order !== opened && isOnOffer(history, order.id) && isFreeFor(account.id, order))
  const ofItsKind = others.filter(({specialty}) => specialty === opened.specialty)
  // These keep the order in which createOrders lists them, without regard to distance, so the
  // first three are taken.
  if (!isAnswered(history, opened.id)) return ofItsKind.slice(0, MOST_ORDERS)

  const suitability = world.use(createSuitability)
  // Every order suits a profile without services. Such a specialist is offered the kind that they have answered.
  const suiting = suitability.specialtiesOf(account.id).length
    ? others.filter(suitability.of(account.id))
    : ofItsKind
  const isVisit = ({places}: Order) => places.includes('client')
  // The limit is strict: an order exactly 7 km away is left out.
  const near = suiting.filter(order => isVisit(order) && kmBetween(order, opened) < NEAR_KM)
  // An opened order without a visit to the client has no place to be near to, so nothing is
  // offered. Sorting comes before the cut, so the three nearest remain and not the first three
  // found.
  return isVisit(opened) ? sortBy(near, order => kmBetween(order, opened)).slice(0, MOST_ORDERS) : []
}

export const domain: CreateDomain = world => ({
  query: {
    keSearchCrossSellItems({orderId}: QueryKeSearchCrossSellItemsArgs, caller) {
      const opened = world.use(createOrders).byId(orderId)
      // An unknown id is no error: the answer then holds just the divider.
      const orders = opened ? ordersBeside(world, opened, caller) : []
      return {
        items: [
          ...orders.map(order => {
            // The snippet is spread into a new object, and so is its analytics data, so that
            // `conceptBoard` is set without losing the other fields or altering the snippet
            // itself.
            const snippet = toSnippet(order, viewerOf(world, caller))
            return {...snippet, analyticsData: {...snippet.analyticsData, conceptBoard: 'similar'}}
          }),
          // The app leaves out what is no order.
          {
            __typename: 'KeSearchDivider',
            id: 'cross-sell-end',
            type: 'DIVIDER',
            title: 'Это все похожие заказы',
          },
        ],
      }
    },
  },
})
