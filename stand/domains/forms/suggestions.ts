import sortBy from 'lodash/sortBy'
import type {SuggestParams} from '~/entities/ke-forms/mobileMethods'
import {SPECIALTIES} from '../board/orders/specialties'
import {findTyped} from '../board/searchWords'
import {SERVICES} from '../specialties/services'

const REGIONS = [
  'Москва',
  'Московская область',
  'Санкт-Петербург',
  'Тверь',
  'Казань',
  'Екатеринбург',
  'Новосибирск',
]

const SOURCES = {
  special_tags: SPECIALTIES.map(({id, name}) => ({value: id, name, words: SERVICES[id]})),
  registrationRegions: REGIONS.map((name, index) => ({value: 9001 + index, name, words: ''})),
}

const MOST_SUGGESTED = 8

/** First what is called so, then what lies beside the choice so far. */
export function suggest({code, term, selectedIds}: SuggestParams) {
  const open = (code ? SOURCES[code] : []).filter(({value}) => !selectedIds.includes(String(value)))
  // The ids of one field of work begin with the same digit.
  const isNear = ({value}: {value: number}) => selectedIds.some(id => id[0] === String(value)[0])
  return findTyped(
    sortBy(open, tag => !isNear(tag)),
    term,
  )
    .slice(0, MOST_SUGGESTED)
    .map(({value, name}) => ({value, label: name}))
}

export const labelOfTag = (value: unknown) =>
  Object.values(SOURCES)
    .flat()
    .find(tag => String(tag.value) === value)?.name ?? String(value)
