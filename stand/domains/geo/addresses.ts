import type {GeocodedPoint} from '~/entities/geo/GeocodedPoint'
import type {MapPoint} from '~/platform/map/contract'

const ROWS: [location: string, address: string, lat: number, lon: number][] = [
  ['Москва', 'Тверская улица, 7', 55.75806, 37.61167],
  ['Москва', 'Ленинский проспект, 32', 55.71028, 37.58083],
  ['Москва', 'улица Арбат, 24', 55.75028, 37.59278],
  ['Москва', 'Пятницкая улица, 18', 55.74306, 37.62806],
  ['Москва', 'Мясницкая улица, 13', 55.76333, 37.63472],
  ['Москва', 'проспект Мира, 112', 55.81111, 37.63917],
  ['Москва', 'Ленинградский проспект, 62', 55.80056, 37.53333],
  ['Москва', 'Кутузовский проспект, 30', 55.74194, 37.53694],
  ['Москва', 'Профсоюзная улица, 56', 55.67, 37.55222],
  ['Москва', 'Варшавское шоссе, 87', 55.65361, 37.62083],
  ['Москва', 'Волгоградский проспект, 119', 55.70667, 37.76583],
  ['Москва', 'Первомайская улица, 42', 55.79278, 37.78694],
  ['Москва', 'Дмитровское шоссе, 89', 55.86361, 37.54556],
  ['Москва', 'Строгинский бульвар, 1', 55.80472, 37.39639],
  ['Химки', 'Юбилейный проспект, 40', 55.88889, 37.41],
  ['Мытищи', 'улица Мира, 7', 55.91194, 37.73333],
  ['Подольск', 'Революционный проспект, 54', 55.43222, 37.55278],
  ['Тверь', 'Советская улица, 34', 56.85833, 35.91389],
  ['Санкт-Петербург', 'Невский проспект, 28', 59.93583, 30.32583],
  ['Санкт-Петербург', 'Московский проспект, 165', 59.86861, 30.31889],
]

export const ADDRESSES: GeocodedPoint[] = ROWS.map(([location, address, lat, lon]) => ({
  country: 'Россия',
  location,
  address,
  lat,
  lon,
}))

/** In degrees: farther than this from every known address lies no country. */
const REACH = 2
const AT_THE_DOOR = 0.00002

const distance = (a: MapPoint, b: MapPoint) => Math.hypot(a.lat - b.lat, a.lon - b.lon)

export const nearestAddress = (point: MapPoint) =>
  ADDRESSES.reduce((a, b) => (distance(b, point) < distance(a, point) ? b : a))

/** The nearest known address. Beside it, the point is spelled out, so that an address of another point is easy to tell. */
export function addressAt({lat, lon}: MapPoint): GeocodedPoint {
  const nearest = nearestAddress({lat, lon})
  const away = distance(nearest, {lat, lon})
  const spelled = `(${lat.toFixed(5)}, ${lon.toFixed(5)})`
  if (away > REACH) return {country: '', location: '', address: spelled, lat, lon}
  return {
    ...nearest,
    address: away < AT_THE_DOOR ? nearest.address : `${nearest.address} ${spelled}`,
    lat,
    lon,
  }
}

export const findAddress = (text: string) =>
  ADDRESSES.find(({address}) => text.toLowerCase().includes(address.toLowerCase()))
