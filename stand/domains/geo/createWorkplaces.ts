/*
 * Keeps, for each account, the home, the reception addresses and the departure areas, along with
 * the city that they belong to. A record is made at the first request, from defaults overlaid with
 * the sample of that account, and the same object is handed out from then on. Callers change that
 * object in place, and this is how a change is kept. One counter gives the ids of homes and
 * reception addresses alike.
 */
import type {MapPoint} from '~/platform/map/contract'
import {SAMPLE_ACCOUNTS} from '../../accounts'
import {findAddress} from './addresses'
import {type CityCode, cityAt, cityNamedBy, type Place, placeNamed} from './places'

export interface SavedAddress extends MapPoint {
  id: number
}

/** Where a specialist works. */
export interface Workplaces {
  city: CityCode
  home?: SavedAddress
  reception: SavedAddress[]
  departure: Place[]
  worksRemotely: boolean
  isRemoteOnly: boolean
}

const {marina, andrey, maxim, vera, irina} = SAMPLE_ACCOUNTS

export function createWorkplaces() {
  // The samples below are built at once and take 501 to 506, so the first address saved later gets
  // 507.
  let lastId = 500
  const newAddress = ({lat, lon}: MapPoint): SavedAddress => ({id: ++lastId, lat, lon})
  // The street must be one that findAddress knows: for an unknown one it returns undefined, and
  // taking the point apart throws.
  const at = (street: string) => newAddress(findAddress(street) as MapPoint)
  const places = (names: string) => names.split(', ').map(placeNamed)

  const samples: Record<string, Partial<Workplaces>> = {
    [marina.id]: {
      home: at('Ленинский проспект, 32'),
      reception: [at('Пятницкая улица, 18')],
      departure: places('Хамовники, Гагаринский, Черёмушки, Замоскворечье, Арбат, Тверской, Сокольники'),
      worksRemotely: true,
    },
    [andrey.id]: {home: at('Первомайская улица, 42'), departure: places('Москва')},
    [maxim.id]: {home: at('улица Арбат, 24'), departure: places('Москва и область')},
    [vera.id]: {
      home: at('Тверская улица, 7'),
      reception: [at('Тверская улица, 7')],
      departure: places('Москва'),
    },
    [irina.id]: {isRemoteOnly: true, worksRemotely: true},
  }
  const byAccount = new Map<string, Workplaces>()

  function of(accountId: string): Workplaces {
    const workplaces = byAccount.get(accountId) ?? {
      city: 'moscow',
      reception: [],
      departure: [],
      worksRemotely: false,
      isRemoteOnly: false,
      ...samples[accountId],
    }
    byAccount.set(accountId, workplaces)
    return workplaces
  }

  /** Who moves to another region leaves the addresses and areas of the former one behind. */
  function setHome(accountId: string, point: MapPoint) {
    const workplaces = of(accountId)
    // The id spread last wins, so a moved home keeps the id it had.
    workplaces.home = {...newAddress(point), ...(workplaces.home && {id: workplaces.home.id})}
    const city = cityAt(point)
    // A move within the city keeps the reception addresses and areas.
    if (city !== workplaces.city)
      Object.assign(workplaces, {city, reception: [], departure: [cityNamedBy(city)]})
  }

  return {
    of,
    newAddress,
    setHome,

    /** Who has just registered goes to clients all over the city. */
    begin(accountId: string, home: MapPoint, worksRemotely: boolean) {
      // Must come first: it may change the city, whose name then gives the departure area.
      setHome(accountId, home)
      const workplaces = of(accountId)
      Object.assign(workplaces, {worksRemotely, departure: [cityNamedBy(workplaces.city)]})
    },
  }
}
