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

export function caseOf(orderNumber: number): {specialty: Specialty; orderCase: OrderCase} {
  const found = CASES[orderNumber % CASES.length]
  if (!found) throw new Error('There is no case to make an order of')
  return found
}
