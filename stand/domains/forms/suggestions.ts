import sortBy from 'lodash/sortBy'
import type {SuggestParams} from '~/entities/ke-forms/mobileMethods'
import {SPECIALTIES} from '../board/orders/specialties'
import {typedWordsIn} from '../board/searchWords'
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

/** What has most of the typed words: first what is called so, then what lies beside the choice so far. */
export function suggest({code, term, selectedIds}: SuggestParams) {
  const open = (code ? SOURCES[code] : []).filter(({value}) => !selectedIds.includes(String(value)))
  const countIn = (text: string) => typedWordsIn(text, term).length
  const most = Math.max(0, ...open.map(({words}) => countIn(words)))
  const found = term.trim() && !most ? [] : open.filter(({words}) => countIn(words) === most)

  const named = ({label}: {label: string}) => typedWordsIn(label, term).join('').length
  const isNear = ({value}: {value: number}) => selectedIds.some(id => id[0] === String(value)[0])
  return sortBy(found, [tag => -named(tag), tag => !isNear(tag)])
    .slice(0, MOST_SUGGESTED)
    .map(({value, label}) => ({value, label}))
}

export const labelOfTag = (value: unknown) =>
  Object.values(SOURCES)
    .flat()
    .find(tag => String(tag.value) === value)?.label ?? String(value)
