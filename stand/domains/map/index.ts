/*
 * Answers the map's queries from the orders that findOrders picks for the caller, and serves the
 * drawn plan as JSON. The search areas are boxes from areaAround, centred on the city or on the
 * order nearest to a point. Where a request names no coordinates, the city centre or a box around
 * it stands in.
 */
import type {
  KeSearchBounds,
  KeSearchCoordinates,
  QueryKeFindNearestOrdersArgs,
  QueryKeSearchMapBBoxCoordinatesArgs,
  QueryKeSearchMapPlacemarksArgs,
} from '@vandro/network/schema.generated'
import minBy from 'lodash/minBy'
import type {CreateDomain} from '../../contract'
import {createOrderHistory} from '../board/createOrderHistory'
import {findOrders} from '../board/findOrders'
import {degreesBetween, LATITUDE_SHARE} from './cells'
import {placemarksOf} from './placemarks'
import {CITY_CENTRE, cityPlan} from './plan'

/** In degrees of longitude. */
const CITY_RADIUS = 0.26
const DISTRICT_RADIUS = 0.03

/**
 * The latitude half is scaled so that the box covers about the same distance both ways: radius
 * 0.26 gives 0.1456 degrees of latitude.
 */
const areaAround = ({lat, lon}: KeSearchCoordinates, radius: number): KeSearchBounds => ({
  southWest: {lat: lat - radius * LATITUDE_SHARE, lon: lon - radius},
  northEast: {lat: lat + radius * LATITUDE_SHARE, lon: lon + radius},
})

export const domain: CreateDomain = world => ({
  query: {
    keSearchMapPlacemarks({coordinates, ...search}: QueryKeSearchMapPlacemarksArgs, {account}) {
      const area = coordinates ?? {searchArea: areaAround(CITY_CENTRE, CITY_RADIUS), zoom: 10}
      const {opened} = world.use(createOrderHistory).of(account.id)
      // The orders are not cut to the area here, because placemarksOf needs whole cells to count
      // clusters.
      return placemarksOf(findOrders(world, account.id, search), area, opened)
    },

    keSearchMapBBoxCoordinates: ({zoomToDoubleR}: QueryKeSearchMapBBoxCoordinatesArgs) =>
      areaAround(CITY_CENTRE, zoomToDoubleR ? 2 * CITY_RADIUS : CITY_RADIUS),

    keFindNearestOrders({coordinates, ...search}: QueryKeFindNearestOrdersArgs, {account}) {
      const from = coordinates ?? CITY_CENTRE
      // The empty filter comes after the spread, so it replaces one in the request.
      const orders = findOrders(world, account.id, {...search, filter: {}, useSavedFilter: true})
      const nearest = minBy(orders, ({location}) => degreesBetween(location, from))
      return nearest ? areaAround(nearest.location, DISTRICT_RADIUS) : null
    },
  },
  routes: [{method: 'GET', path: '/map/plan.json', answer: () => ({body: cityPlan()})}],
})
