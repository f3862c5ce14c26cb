/*
 * Builds one flat list of regions, cities, districts, stations and towns from the nested table,
 * once, when the module loads. Each entry points to its parent, and the questions of what lies
 * where are answered by walking up these links. Places are compared by identity, so an area handed
 * to liesIn must be an object out of PLACES, not a copy. Coordinates play no part in the list:
 * cityAt tells the regions apart by latitude alone, with 56.5 and 58 as the borders.
 */
import type {GeoplaceEnum} from '@vandro/network/schema.generated'
import {LINES as COLORS} from '../board/orders/districts'

export type CityCode = 'moscow' | 'spb' | 'tver'

export interface Place {
  /**
   * Follows from the position in the list, see listPlaces.
   */
  id: number
  typ: GeoplaceEnum
  name: string
  city: CityCode
  /**
   * Absent for a region only.
   */
  parent?: Place
  lines: Line[]
}

interface Line {
  name: string
  /** Without its "#". */
  color: string
  /**
   * Makes colorsOf give the color as an outline instead of a fill.
   */
  isOutlineColor?: boolean
}

const line = (name: string, color: string): Line => ({name, color: color.slice(1)})

/**
 * Checked with "satisfies" rather than given a type, so that the exact keys survive and the table
 * of districts can name none but these lines.
 */
const LINES = {
  red: line('Сокольническая', COLORS.red),
  green: line('Замоскворецкая', COLORS.green),
  blue: line('Арбатско-Покровская', COLORS.blue),
  lightBlue: line('Филёвская', COLORS.lightBlue),
  brown: line('Кольцевая', COLORS.brown),
  orange: line('Калужско-Рижская', COLORS.orange),
  violet: line('Таганско-Краснопресненская', COLORS.violet),
  yellow: line('Калининская', COLORS.yellow),
  grey: line('Серпуховско-Тимирязевская', COLORS.grey),
  lime: line('Люблинско-Дмитровская', COLORS.lime),
  teal: line('Большая кольцевая', COLORS.teal),
  ring: {name: 'МЦК', color: 'EF161E', isOutlineColor: true},
  spbBlue: line('Московско-Петроградская', '#0078C9'),
} satisfies Record<string, Line>

/**
 * The lines of each station, by district and then by station. A district may have no stations at
 * all.
 */
type Districts = Record<string, Record<string, (keyof typeof LINES)[]>>

const REGIONS: Record<CityCode, {region: string; city: string; towns: string[]; districts: Districts}> = {
  moscow: {
    region: 'Москва и область',
    city: 'Москва',
    towns: [
      'Химки',
      'Мытищи',
      'Подольск',
      'Красногорск',
      'Люберцы',
      'Одинцово',
      'Истра',
      'Звенигород',
      'Дмитров',
      'Ногинск',
      'Чехов',
    ],
    districts: {
      Тверской: {Тверская: ['green'], Маяковская: ['green'], Белорусская: ['green', 'brown']},
      Арбат: {Арбатская: ['blue'], Смоленская: ['blue']},
      Замоскворечье: {Новокузнецкая: ['green'], Павелецкая: ['brown', 'green']},
      Хамовники: {Фрунзенская: ['red'], Спортивная: ['red', 'ring'], 'Парк культуры': ['red', 'brown']},
      Гагаринский: {'Ленинский проспект': ['orange', 'ring'], Университет: ['red']},
      Черёмушки: {Профсоюзная: ['orange'], 'Новые Черёмушки': ['orange']},
      Измайлово: {Измайловская: ['blue'], Первомайская: ['blue'], Щёлковская: ['blue']},
      Кузьминки: {Кузьминки: ['violet']},
      Аэропорт: {Аэропорт: ['green'], Динамо: ['green']},
      Академический: {Академическая: ['orange']},
      Алтуфьевский: {Алтуфьево: ['grey']},
      Бабушкинский: {Бабушкинская: ['orange']},
      Выхино: {Выхино: ['violet']},
      Даниловский: {Автозаводская: ['green']},
      Коньково: {Коньково: ['orange']},
      Кунцево: {Кунцевская: ['blue', 'lightBlue', 'teal']},
      Люблино: {Люблино: ['lime']},
      Марьино: {Марьино: ['lime']},
      'Марьина Роща': {'Марьина Роща': ['lime', 'teal']},
      Медведково: {Медведково: ['orange']},
      Мещанский: {'Проспект Мира': ['brown', 'orange']},
      Митино: {Митино: ['blue']},
      Новогиреево: {Новогиреево: ['yellow']},
      Новокосино: {Новокосино: ['yellow']},
      'Орехово-Борисово': {Домодедовская: ['green']},
      Останкинский: {ВДНХ: ['orange']},
      Отрадное: {Отрадное: ['grey']},
      Перово: {Перово: ['yellow']},
      'Покровское-Стрешнево': {Тушинская: ['violet']},
      Преображенское: {'Преображенская площадь': ['red']},
      'Проспект Вернадского': {'Проспект Вернадского': ['red', 'teal']},
      'Речной вокзал': {'Речной вокзал': ['green']},
      'Северное Бутово': {'Бульвар Дмитрия Донского': ['grey']},
      Сокол: {Войковская: ['green'], Сокол: ['green']},
      Сокольники: {Сокольники: ['red']},
      Строгино: {Строгино: ['blue']},
      Таганский: {Таганская: ['brown', 'violet']},
      Тимирязевский: {Тимирязевская: ['grey']},
      'Тропарёво-Никулино': {'Юго-Западная': ['red']},
      'Филёвский Парк': {'Филёвский парк': ['lightBlue']},
      Царицыно: {Царицыно: ['green']},
      Чертаново: {Чертановская: ['grey']},
      Щукино: {Щукинская: ['violet'], 'Октябрьское Поле': ['violet']},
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

/**
 * Ids count up from 101 in the order of adding: the region of Moscow is 101, the city 102,
 * Тверской 103, and its three stations 104 to 106, so that Арбат gets 107. An entry put in the
 * middle of the table shifts all ids after it. The order also carries meaning, since similarPlaces
 * takes the difference of two ids for their distance.
 */
function listPlaces() {
  const places: Place[] = []
  for (const code of Object.keys(REGIONS) as CityCode[]) {
    // A parent has to be added before its children, as they need the object that this returns.
    const add = (typ: GeoplaceEnum, name: string, parent?: Place, lines: Line[] = []) => {
      const place = {id: 101 + places.length, typ, name, city: code, parent, lines}
      places.push(place)
      return place
    }
    const names = REGIONS[code]
    const region = add('GITY', names.region)
    const city = add('CITY', names.city, region)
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
    // The parent is the region and not the city, so choosing the whole city does not take in its
    // towns.
    for (const town of names.towns) add('DISTRICT', town, region)
  }
  return places
}

export const PLACES = listPlaces()

/**
 * The first match wins. A district is listed before its stations, so "Сокольники" gives the
 * district here, whereas liesIn looks from the end and gets the station. An unknown name throws,
 * which makes a misspelt sample fail as soon as it is built.
 */
export function placeNamed(name: string) {
  const place = PLACES.find(place => place.name === name)
  if (!place) throw new Error(`No place is named ${name}`)
  return place
}

export const cityNamedBy = (code: CityCode) => placeNamed(REGIONS[code].city)

/**
 * Nearest first: a station gives its district, city and region, and a region gives nothing.
 */
export const ancestorsOf = ({parent}: Place): Place[] => (parent ? [parent, ...ancestorsOf(parent)] : [])

/** Whether an order's district, which is named after its station or its town, belongs to an area. */
export function liesIn(districtName: string, area: Place) {
  // A district often has the name of its station, which comes after it.
  const place = PLACES.findLast(({name}) => name === districtName)
  // An area contains itself too. A name that no place has lies nowhere.
  return place !== undefined && [place, ...ancestorsOf(place)].includes(area)
}

/**
 * Puts back the "#" that was cut off: the line "ring" becomes {outlineColor: '#EF161E'}, the
 * others get fillColor.
 */
export const colorsOf = ({lines}: Place) =>
  lines.map(({color, isOutlineColor}) => ({[isOutlineColor ? 'outlineColor' : 'fillColor']: `#${color}`}))

/** The marketplace works in three regions, which lie one north of the other. */
export const cityAt = ({lat}: {lat: number}): CityCode => (lat > 58 ? 'spb' : lat > 56.5 ? 'tver' : 'moscow')
