import type {
  KeSearchGeoplace,
  KeSearchLocation,
  KeSearchSnippet,
  KeSearchSnippetPrice,
} from '@vandro/network/schema.generated'
import type {Order, Price} from './order'
import {cityDistricts, type District} from './orders/districts'
import {scheduleText} from './scheduleText'
import type {Viewer} from './viewer'

const DAY = 24 * 60 * 60

export type Snippet = KeSearchSnippet & {__typename: 'KeSearchSnippet'}

/** An order as a row of the board shows it to one specialist. */
export const toSnippet = (order: Order, {history, site, now}: Viewer): Snippet => {
  const isViewed = history.opened.has(order.id)
  const {host} = new URL(site)
  return {
    __typename: 'KeSearchSnippet',
    id: order.id,
    type: 'SNIPPET',
    score: order.score,
    title: order.title,
    description: order.description,
    isReposted: order.isReposted,
    lastUpdateDate: order.updatedAt,
    noticeLabel: order.noticeLabel,
    analyticsData: {caseId: `case-${order.specialty.id}`, score: order.score},
    geo: toGeo(order),
    price: order.price && toPrice(order.price),
    secondPrice: order.secondPrice && toPrice(order.secondPrice),
    headerIcon: order.headerIcon,
    isViewed,
    shouldRequestRefuseReasons: order.asksRefuseReasons,
    isFresh: !isViewed && !history.seen.has(order.id) && order.updatedAt > now - DAY,
    coordinates: {lat: order.location.lat, lon: order.location.lon},
    clientInfo: {name: order.clientName},
    clientTags: order.clientTags.map(value => ({value})),
    badges: order.badges,
    status: history.statuses.get(order.id) ?? order.status,
    schedule: scheduleText(order.schedule, now),
    images: order.photos.map(photo => ({host, ...photo})),
  }
}

const rouble = new Intl.NumberFormat('ru-RU')

export const toPrice = ({prefix, amount, unit}: Price): KeSearchSnippetPrice => ({
  prefix,
  value: rouble.format(amount),
  suffix: unit,
})

function toGeo({places, location}: Order) {
  const {district, address, metersToDistrict} = location
  return {
    remote: places.includes('remote') ? {prefix: 'Дистанционно'} : null,
    orderLocation: places.includes('client')
      ? {geoplaces: [{...toGeoplace(district), distance: distanceText(metersToDistrict)}], address}
      : null,
    clientMayCome: places.includes('specialist') ? whereClientMayCome(district) : null,
  }
}

const toGeoplace = ({code, name, colors}: District): KeSearchGeoplace => ({code, name, color: colors})

const distanceText = (meters: number) =>
  meters < 1000 ? `${meters} м` : `${rouble.format(meters / 1000)} км`

/** The client's own district and the two nearest. */
const whereClientMayCome = (home: District): KeSearchLocation => ({
  geoplaces: nearestDistricts(home, 3).map(toGeoplace),
})

export function nearestDistricts(home: District, count: number) {
  const distance = ({lat, lon}: District) => Math.hypot(lat - home.lat, (lon - home.lon) * 0.56)
  return [...cityDistricts].sort((one, other) => distance(one) - distance(other)).slice(0, count)
}
