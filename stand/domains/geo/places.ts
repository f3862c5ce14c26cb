import type {GeoplaceEnum} from '@vandro/network/schema.generated'

export type CityCode = 'moscow' | 'spb' | 'tver'

export interface Place {
  id: number
  typ: GeoplaceEnum
  name: string
  city: CityCode
  parent?: Place
  lines: Line[]
}

interface Line {
  name: string
  color: string
  isOutlineColor?: boolean
}

const LINES = {
  red: {name: 'Сокольническая', color: 'E42313'},
  green: {name: 'Замоскворецкая', color: '4FB04F'},
  blue: {name: 'Арбатско-Покровская', color: '0072BA'},
  brown: {name: 'Кольцевая', color: '915133'},
  orange: {name: 'Калужско-Рижская', color: 'F07E24'},
  violet: {name: 'Таганско-Краснопресненская', color: '943E90'},
  ring: {name: 'МЦК', color: 'EF161E', isOutlineColor: true},
  spbBlue: {name: 'Московско-Петроградская', color: '0078C9'},
} satisfies Record<string, Line>

type Districts = Record<string, Record<string, (keyof typeof LINES)[]>>

const REGIONS: Record<CityCode, {region: string; city: string; towns: string[]; districts: Districts}> = {
  moscow: {
    region: 'Москва и область',
    city: 'Москва',
    towns: ['Химки', 'Мытищи', 'Подольск'],
    districts: {
      Тверской: {Тверская: ['green'], Маяковская: ['green'], Белорусская: ['green', 'brown']},
      Арбат: {Арбатская: ['blue'], Смоленская: ['blue']},
      Замоскворечье: {Новокузнецкая: ['green'], Павелецкая: ['green', 'brown']},
      Хамовники: {Фрунзенская: ['red'], Спортивная: ['red', 'ring'], 'Парк культуры': ['red', 'brown']},
      Гагаринский: {'Ленинский проспект': ['orange', 'ring'], Университет: ['red']},
      Черёмушки: {Профсоюзная: ['orange'], 'Новые Черёмушки': ['orange']},
      Измайлово: {Измайловская: ['blue'], Первомайская: ['blue']},
      Кузьминки: {Кузьминки: ['violet']},
      Аэропорт: {Аэропорт: ['green'], Динамо: ['green']},
    },
  },
  spb: {
    region: 'Санкт-Петербург и область',
    city: 'Санкт-Петербург',
    towns: ['Гатчина'],
    districts: {Центральный: {'Невский проспект': ['spbBlue']}, Московский: {'Парк Победы': ['spbBlue']}},
  },
  tver: {
    region: 'Тверь и область',
    city: 'Тверь',
    towns: ['Торжок'],
    districts: {Заволжский: {}, Пролетарский: {}},
  },
}

function listPlaces() {
  const places: Place[] = []
  for (const code of Object.keys(REGIONS) as CityCode[]) {
    const add = (typ: GeoplaceEnum, name: string, parent?: Place, lines: Line[] = []) => {
      const place = {id: 101 + places.length, typ, name, city: code, parent, lines}
      places.push(place)
      return place
    }
    const names = REGIONS[code]
    const region = add('GITY', names.region)
    const city = add('CITY', names.city, region)
    for (const town of names.towns) add('DISTRICT', town, region)
    for (const [name, stations] of Object.entries(names.districts)) {
      const district = add('DISTRICT', name, city)
      for (const [station, lines] of Object.entries(stations))
        add(
          'METRO',
          station,
          district,
          lines.map(line => LINES[line]),
        )
    }
  }
  return places
}

export const PLACES = listPlaces()

export function placeNamed(name: string) {
  const place = PLACES.find(place => place.name === name)
  if (!place) throw new Error(`No place is named ${name}`)
  return place
}

export const cityNamedBy = (code: CityCode) => placeNamed(REGIONS[code].city)

export const ancestorsOf = ({parent}: Place): Place[] => (parent ? [parent, ...ancestorsOf(parent)] : [])

export const colorsOf = ({lines}: Place) =>
  lines.map(({color, isOutlineColor}) => ({[isOutlineColor ? 'outlineColor' : 'fillColor']: `#${color}`}))

/** The marketplace works in three regions, which lie one north of the other. */
export const cityAt = ({lat}: {lat: number}): CityCode => (lat > 58 ? 'spb' : lat > 56 ? 'tver' : 'moscow')
