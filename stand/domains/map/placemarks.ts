/*
 * Turns orders into the clusters and single pins of the map at one zoom. Orders are grouped by
 * grid cell, cells with no order inside the area are dropped, and the number of orders in a cell
 * decides whether it becomes a cluster or a pin. The positions of both then decide which pins have
 * room for a label.
 */
import type {KeSearchAreaInput, KeSearchMapCluster, KeSearchMapPin} from '@vandro/network/schema.generated'
import groupBy from 'lodash/groupBy'
import meanBy from 'lodash/meanBy'
import {toWorld} from '~/platform/map/mercator'
import {isInside} from '../board/findOrders'
import type {Order} from '../board/order'
import {toPrice} from '../board/snippet'
import {boundsOfCell, cellOf} from './cells'

const CLUSTERS_UP_TO_ZOOM = 16
const LABEL = {width: 160, height: 60}

/** A cluster counts all orders of its cell, also those beyond the area's edge, so that its list agrees with it. */
export function placemarksOf(orders: Order[], area: KeSearchAreaInput, opened: ReadonlySet<string>) {
  const zoom = area.zoom ?? CLUSTERS_UP_TO_ZOOM
  // Above zoom 16 each order is its own group, so with distinct ids there are no clusters, and
  // toCluster gets only keys that boundsOfCell can read.
  const cells = groupBy(orders, order =>
    zoom > CLUSTERS_UP_TO_ZOOM ? order.id : cellOf(order.location, zoom),
  )
  const shown = Object.entries(cells).filter(([, inCell]) => inCell.some(order => isInside(order, area)))
  const clusters = shown
    .filter(([, inCell]) => inCell.length > 1)
    .map(([key, inCell]) => toCluster(key, inCell))
  const lone = shown.flatMap(([, inCell]) => (inCell.length === 1 ? inCell : []))

  const points = [...clusters.map(({coordinates}) => coordinates), ...lone.map(({location}) => location)]
  const places = points.map(point => toWorld(point, zoom))
  // A label stands above its pin and reaches to the right.
  function hasRoomForLabel({location}: Order) {
    const pin = toWorld(location, zoom)
    // Only places strictly to the right count, so a pin does not block itself. With the pin at
    // (100, 100), a place at (200, 130) hides the label; one at (260, 130) does not, being 160
    // away.
    return !places.some(
      ({x, y}) => x > pin.x && x - pin.x < LABEL.width && Math.abs(y - pin.y) < LABEL.height,
    )
  }
  return {clusters, pins: lone.map(order => toPin(order, !hasRoomForLabel(order), opened.has(order.id)))}
}

const toCluster = (key: string, orders: Order[]): KeSearchMapCluster => ({
  key,
  type: 'geohash',
  count: orders.length,
  coordinates: {lat: meanBy(orders, 'location.lat'), lon: meanBy(orders, 'location.lon')},
  areas: [boundsOfCell(key)],
})

function toPin(
  {id, title, price, location: {lat, lon}}: Order,
  isHidden: boolean,
  isViewed: boolean,
): KeSearchMapPin {
  // An order without a price gets no subtitle.
  const shown = price && toPrice(price)
  const subtitle = shown && {prefix: shown.prefix, body: shown.value, postfix: ` ${shown.suffix}`}
  return {key: id, coordinates: {lat, lon}, isViewed, description: {title, isHidden, subtitle}}
}
