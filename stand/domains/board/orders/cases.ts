import {SAMPLE_ACCOUNTS, TRADES} from '../../../accounts'
import {isMarinas, MARINAS_OLDEST} from '../../orderCard/orderKinds'
import type {OrderCase, Specialty} from './Specialty'
import {seeded} from './seeded'
import {SPECIALTIES} from './specialties'

/** Every case once, each specialty spread evenly, so that neighbours differ as they do on a real board. */
const CASES = SPECIALTIES.flatMap(specialty => {
  const random = seeded(specialty.id)
  return specialty.cases
    .map(orderCase => ({specialty, orderCase, luck: random.next()}))
    .sort((one, other) => one.luck - other.luck)
    .map((entry, index) => ({...entry, place: (index + random.next()) / specialty.cases.length}))
}).sort((one, other) => one.place - other.place)

const MARINAS = CASES.filter(({specialty}) => TRADES[SAMPLE_ACCOUNTS.marina.id]?.includes(specialty.id))
const MARINAS_NEWEST = CASES.filter(({orderCase: {title}}) =>
  ['Математика и русский, 1 класс', 'Тестирование в гимназию'].includes(title),
)

function casesFor(orderNumber: number) {
  if (!isMarinas(orderNumber)) return CASES
  return orderNumber < MARINAS_OLDEST ? MARINAS : MARINAS_NEWEST
}

export function caseOf(orderNumber: number): {specialty: Specialty; orderCase: OrderCase} {
  const cases = casesFor(orderNumber)
  const found = cases[orderNumber % cases.length]
  if (!found) throw new Error('There is no case to make an order of')
  return found
}
