import sortBy from 'lodash/sortBy'
import uniqBy from 'lodash/uniqBy'
import type {GeocodedPoint} from '~/entities/geo/GeocodedPoint'
import type {AddressSuggestion, MapPoint} from '~/platform/map/contract'
import {cityDistricts} from '../board/orders/districts'
import {createTypingSearch} from '../board/searchWords'

/** The house that is named here stands on the point, the street's other houses around it. */
interface Street extends MapPoint {
  location: string
  name: string
  house: number
}

const ROWS: [location: string, name: string, house: number, lat: number, lon: number][] = [
  ['Москва', 'Тверская улица', 7, 55.75806, 37.61167],
  ['Москва', 'Ленинский проспект', 32, 55.71028, 37.58083],
  ['Москва', 'улица Арбат', 24, 55.75028, 37.59278],
  ['Москва', 'Пятницкая улица', 18, 55.74306, 37.62806],
  ['Москва', 'Мясницкая улица', 13, 55.76333, 37.63472],
  ['Москва', 'проспект Мира', 112, 55.81111, 37.63917],
  ['Москва', 'Ленинградский проспект', 62, 55.80056, 37.53333],
  ['Москва', 'Кутузовский проспект', 30, 55.74194, 37.53694],
  ['Москва', 'Профсоюзная улица', 56, 55.67, 37.55222],
  ['Москва', 'Варшавское шоссе', 87, 55.65361, 37.62083],
  ['Москва', 'Волгоградский проспект', 119, 55.70667, 37.76583],
  ['Москва', 'Первомайская улица', 42, 55.79278, 37.78694],
  ['Москва', 'Дмитровское шоссе', 89, 55.86361, 37.54556],
  ['Москва', 'Строгинский бульвар', 1, 55.80472, 37.39639],
  ['Химки', 'Юбилейный проспект', 40, 55.88889, 37.41],
  ['Мытищи', 'улица Мира', 7, 55.91194, 37.73333],
  ['Подольск', 'Революционный проспект', 54, 55.43222, 37.55278],
  ['Тверь', 'Советская улица', 34, 56.85833, 35.91389],
  ['Санкт-Петербург', 'Невский проспект', 28, 59.93583, 30.32583],
  ['Санкт-Петербург', 'Московский проспект', 165, 59.86861, 30.31889],
]

/** The streets that orders come from lie beside the stations of their districts; only a town has no station. */
const streetsOfOrders = cityDistricts.flatMap(({name: district, colors, streets, lat, lon}) =>
  streets.map(
    (name, place): Street => ({
      location: colors.length ? 'Москва' : district,
      name,
      house: 10,
      lat: lat - 0.004,
      lon: lon + place * 0.008,
    }),
  ),
)

/** Each name once, since an address is found by the name of its street alone. */
const STREETS = uniqBy(
  [
    ...ROWS.map(([location, name, house, lat, lon]): Street => ({location, name, house, lat, lon})),
    ...streetsOfOrders,
  ],
  'name',
)

const LAST_HOUSE = 199
/** In degrees. */
const BETWEEN_HOUSES = 0.00001
/** In degrees too. Farther than this from every known street lies no country. */
const REACH = 2

const distance = (a: MapPoint, b: MapPoint) => Math.hypot(a.lat - b.lat, a.lon - b.lon)

function houseAt({house, ...street}: Street, {lat, lon}: MapPoint) {
  const away = Math.round((lat - street.lat + lon - street.lon) / BETWEEN_HOUSES)
  return 1 + ((((house - 1 + away) % LAST_HOUSE) + LAST_HOUSE) % LAST_HOUSE)
}

/** The house changes as soon as the map is moved a little. */
export function addressAt({lat, lon}: MapPoint): GeocodedPoint {
  const nearest = STREETS.reduce((a, b) => (distance(b, {lat, lon}) < distance(a, {lat, lon}) ? b : a))
  if (distance(nearest, {lat, lon}) > REACH)
    return {country: '', location: '', address: `${lat.toFixed(5)}, ${lon.toFixed(5)}`, lat, lon}
  const {location, name} = nearest
  return {country: 'Россия', location, address: `${name}, ${houseAt(nearest, {lat, lon})}`, lat, lon}
}

function splitHouse(text: string) {
  const [, street = '', house] = /^(.*?)(?:[\s,]+(\d{1,3}))?$/.exec(text.trim()) ?? []
  return {street, house: Number(house) || undefined}
}

/** The address as it was written, with its house or without. */
export function findAddress(text: string): GeocodedPoint | undefined {
  const {street, house} = splitHouse(text)
  const found = STREETS.find(({name}) => street.toLowerCase().endsWith(name.toLowerCase()))
  return (
    found && addressAt({...found, lat: found.lat + ((house ?? found.house) - found.house) * BETWEEN_HOUSES})
  )
}

export const FAVOURITE_ADDRESSES = STREETS.slice(0, 2).map(addressAt)

const MOST_SUGGESTED = 8

/** For an address that is still being typed: first the streets that are called so, then those of a town. */
export function suggestAddresses(text: string): AddressSuggestion[] {
  const {street, house} = splitHouse(text)
  if (!street) return []
  const isMeant = createTypingSearch(street)
  const found = STREETS.filter(({name, location}) => isMeant(`${name} ${location}`))
  return sortBy(found, ({name}) => !isMeant(name))
    .slice(0, MOST_SUGGESTED)
    .map(({name, location, house: known}) => ({title: `${name}, ${house ?? known}`, subtitle: location}))
}
