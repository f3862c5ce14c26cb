import type {SuggestParams} from '~/entities/ke-forms/mobileMethods'
import {SPECIALTIES} from '../board/orders/specialties'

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
  special_tags: SPECIALTIES.map(({id, name}) => ({value: id, label: name})),
  registrationRegions: REGIONS.map((label, index) => ({value: 9001 + index, label})),
}

const MOST_SUGGESTED = 8

export const suggest = ({code, term, selectedIds}: SuggestParams) =>
  (code ? SOURCES[code] : [])
    .filter(
      ({value, label}) =>
        !selectedIds.includes(String(value)) && label.toLowerCase().includes(term.toLowerCase()),
    )
    .slice(0, MOST_SUGGESTED)

export const labelOfTag = (value: unknown) =>
  Object.values(SOURCES)
    .flat()
    .find(tag => String(tag.value) === value)?.label ?? String(value)
