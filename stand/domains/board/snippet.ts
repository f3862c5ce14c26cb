/*
 * Turns an order into the row that one specialist sees. `toSnippet` joins what the order says with
 * what depends on the viewer: opened and seen orders, a confirmed price, the site and the present
 * time. The helpers below it put prices, distances and places into the form that the schema asks
 * for.
 */
import type {
  KeSearchGeoplace,
  KeSearchLocation,
  KeSearchSnippet,
  KeSearchSnippetPrice,
} from '@vandro/network/schema.generated'
import sortBy from 'lodash/sortBy'
import {DAY_IN_SECONDS} from '../../dates'
import {degreesBetween} from '../map/cells'
import {hasChosen, isOnOffer, type OrderHistory, statusOf} from './createOrderHistory'
import type {Order, Price} from './order'
import {cityDistricts, type District} from './orders/districts'
import {badgesOf} from './orders/marks'
import {scheduleText} from './scheduleText'
import type {Viewer} from './viewer'

export type Snippet = KeSearchSnippet & {__typename: 'KeSearchSnippet'}

/** New, and neither seen nor opened. */
export const isFresh = ({id, updatedAt}: Order, {history, now}: Viewer) =>
  !history.opened.has(id) && !history.seen.has(id) && updatedAt > now - DAY_IN_SECONDS

/** Nothing closes, and nobody chooses, once the client has chosen. */
export const noticeOf = ({id, noticeLabel}: Order, history: OrderHistory) =>
  hasChosen(history, id) ? undefined : noticeLabel

/** An order as a row of the board shows it to one specialist. */
export const toSnippet = (order: Order, viewer: Viewer): Snippet => {
  const {history, site, now} = viewer
  const isViewed = history.opened.has(order.id)
  // Keeps a port but drops the scheme and the path. `new URL` throws on a site that is not an
  // absolute address.
  const {host} = new URL(site)
  const confirmedPrice = viewer.confirmedPriceOf(order.id)
  // A confirmed price takes the place of the whole price, so the order's own prefix and unit go
  // too. Without one, or with 0, the order's price stays.
  const price = confirmedPrice ? {amount: confirmedPrice, unit: '₽'} : order.price
  return {
    __typename: 'KeSearchSnippet',
    id: order.id,
    type: 'SNIPPET',
    score: order.score,
    title: order.title,
    description: order.description,
    isReposted: order.isReposted,
    lastUpdateDate: order.updatedAt,
    noticeLabel: noticeOf(order, history),
    analyticsData: {caseId: `case-${order.specialty.id}`, score: order.score},
    geo: toGeo(order),
    price: price && toPrice(price),
    secondPrice: order.secondPrice && toPrice(order.secondPrice),
    headerIcon: order.headerIcon,
    isViewed,
    shouldRequestRefuseReasons: order.asksRefuseReasons,
    isFresh: isFresh(order, viewer),
    coordinates: {lat: order.location.lat, lon: order.location.lon},
    clientInfo: {name: order.client.name},
    clientTags: order.clientTags.map(value => ({value})),
    badges: badgesOf(order, isOnOffer(history, order.id)),
    status: statusOf(order, history),
    schedule: scheduleText(order.schedule, now),
    images: order.photos.map(photo => ({host, ...photo})),
  }
}

/**
 * Groups thousands with a no-break space and writes a decimal comma. Kilometres go through it as
 * well as prices.
 */
const rouble = new Intl.NumberFormat('ru-RU')

export const toPrice = ({prefix, amount, unit}: Price): KeSearchSnippetPrice => ({
  prefix,
  value: rouble.format(amount),
  suffix: unit,
})

export function priceText(price: Price) {
  const {prefix, value, suffix} = toPrice(price)
  // Leaves out a missing prefix or unit, so that no stray space remains: 1500 with the unit "₽"
  // gives "1 500 ₽".
  return [prefix, value, suffix].filter(Boolean).join(' ')
}

/**
 * Each part depends on its own place, so an order can fill several at once. A place that is not
 * offered gives null.
 */
function toGeo({places, location}: Order) {
  const {district, address, metersToDistrict} = location
  return {
    remote: places.includes('remote') ? {prefix: 'Дистанционно'} : null,
    orderLocation: places.includes('client')
      ? {geoplaces: [toGeoplace(district)], address, suffix: distanceText(metersToDistrict)}
      : null,
    clientMayCome: places.includes('specialist') ? whereClientMayCome(district) : null,
  }
}

const toGeoplace = ({code, name, colors}: District): KeSearchGeoplace => ({code, name, color: colors})

/**
 * 999 gives "999 м", 1000 gives "1 км" and 1250 gives "1,25 км".
 */
const distanceText = (meters: number) =>
  meters < 1000 ? `${meters} м` : `${rouble.format(meters / 1000)} км`

/** The client's own district and the two nearest. */
const whereClientMayCome = (home: District): KeSearchLocation => ({
  geoplaces: nearestDistricts(home, 3).map(toGeoplace),
})

/**
 * `sortBy` returns a new array, so the shared `cityDistricts` keeps its order. A list shorter than
 * `count` is returned whole.
 */
export const nearestDistricts = (home: District, count: number) =>
  sortBy(cityDistricts, district => degreesBetween(district, home)).slice(0, count)
