import {SAMPLE_ACCOUNTS, TRADES} from '../../../accounts'
import {kindOf, MARINAS_OLDEST} from '../../orderCard/orderKinds'
import {NEWEST} from './newest'
import {idOfOrder} from './orderNumbers'
import type {OrderCase, Specialty} from './Specialty'
import {seeded} from './seeded'
import {SPECIALTIES} from './specialties'

export interface CaseOfTrade {
  specialty: Specialty
  orderCase: OrderCase
}

/** Every case once, each specialty spread evenly, so that neighbours differ as they do on a real board. */
export const CASES: CaseOfTrade[] = SPECIALTIES.flatMap(specialty => {
  const random = seeded(specialty.id)
  return specialty.cases
    .map(orderCase => ({specialty, orderCase, luck: random.next()}))
    .sort((one, other) => one.luck - other.luck)
    .map((entry, index) => ({...entry, place: (index + random.next()) / specialty.cases.length}))
}).sort((one, other) => one.place - other.place)

const MARINAS = CASES.filter(({specialty}) => TRADES[SAMPLE_ACCOUNTS.marina.id]?.includes(specialty.id))

/** What the orders that are there at the start ask for, by their numbers. */
export function caseOf(orderNumber: number): CaseOfTrade {
  const kind = kindOf({id: idOfOrder(orderNumber)})
  if (kind in NEWEST) {
    const [specialtyId, orderCase] = NEWEST[kind as keyof typeof NEWEST]
    const specialty = SPECIALTIES.find(({id}) => id === specialtyId)
    if (specialty) return {specialty, orderCase}
  }
  const isOld = orderNumber < MARINAS_OLDEST
  return (isOld ? MARINAS[orderNumber % MARINAS.length] : CASES[orderNumber - MARINAS_OLDEST]) as CaseOfTrade
}
