import sortBy from 'lodash/sortBy'
import type {SuggestParams} from '~/entities/ke-forms/mobileMethods'
import {SPECIALTIES} from '../board/orders/specialties'
import {createTypingSearch} from '../board/searchWords'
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

/** A specialty is found by what is done in it too: "ремонт комп" is on its way to the "Компьютерный мастер". */
const SOURCES = {
  special_tags: SPECIALTIES.map(({id, name}) => ({value: id, label: name, words: `${name} ${SERVICES[id]}`})),
  registrationRegions: REGIONS.map((label, index) => ({value: 9001 + index, label, words: label})),
}

const MOST_SUGGESTED = 8

/** First those that are called so, and those beside what has been chosen. */
export function suggest({code, term, selectedIds}: SuggestParams) {
  const isMeant = createTypingSearch(term)
  const found = (code ? SOURCES[code] : []).filter(
    ({value, words}) => !selectedIds.includes(String(value)) && isMeant(words),
  )
  const isNear = ({value}: {value: number}) => selectedIds.some(id => id[0] === String(value)[0])
  return sortBy(found, [({label}) => !isMeant(label), tag => !isNear(tag)])
    .slice(0, MOST_SUGGESTED)
    .map(({value, label}) => ({value, label}))
}

export const labelOfTag = (value: unknown) =>
  Object.values(SOURCES)
    .flat()
    .find(tag => String(tag.value) === value)?.label ?? String(value)
