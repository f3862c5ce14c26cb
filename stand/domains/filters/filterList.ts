/*
 * Turns a saved filter into the four entries that the board's filter panel shows, in the order of
 * their `quickPosition`. Lists mark each value as chosen or not, the price gives its bounds as
 * text, and the toggle falls back to off. A service chosen earlier stays in the list even when the
 * profile no longer names it, so that it can still be seen and switched off.
 */
import type {
  KeSearchFrontFiltersInput,
  KeSearchListFilter,
  KeSearchRangeFilter,
  KeSearchToggleFilter,
} from '@vandro/network/schema.generated'
import {SPECIALTIES} from '../board/orders/specialties'
import {PLACES} from '../board/searchEntities'

type FilterItem =
  | ({__typename: 'KeSearchListFilter'} & KeSearchListFilter)
  | ({__typename: 'KeSearchRangeFilter'} & KeSearchRangeFilter)
  | ({__typename: 'KeSearchToggleFilter'} & KeSearchToggleFilter)

/**
 * Every filter of the board, with what the specialist has chosen in it. Services are those of the profile, or all while
 * it names none.
 */
export const filterList = (saved: KeSearchFrontFiltersInput, specialties: number[]): FilterItem[] => [
  {
    __typename: 'KeSearchListFilter',
    id: 'specialties',
    type: 'LIST',
    name: 'Услуги',
    quickPosition: 1,
    details: {
      values: SPECIALTIES.filter(
        ({id}) => !specialties.length || specialties.includes(id) || saved.specialties?.includes(id),
      ).map(({id, name}) => toValue(id, name, saved.specialties)),
    },
  },
  {
    __typename: 'KeSearchListFilter',
    id: 'places',
    type: 'LIST',
    name: 'Место встречи',
    quickPosition: 2,
    details: {values: PLACES.map(({id, title}) => toValue(Number(id), title, saved.places))},
  },
  {
    __typename: 'KeSearchRangeFilter',
    id: 'price',
    type: 'RANGE',
    name: 'Цена',
    quickPosition: 3,
    details: {units: '₽', selectedFrom: toBound(saved.price?.from), selectedTo: toBound(saved.price?.to)},
  },
  {
    __typename: 'KeSearchToggleFilter',
    id: 'is_price_free',
    type: 'TOGGLE',
    name: 'Цена договорная',
    quickPosition: 4,
    details: {isSelected: saved.isPriceFree ?? false, quickFilterName: 'Цена договорная'},
  },
]

/**
 * The saved ids are numbers and the answer's ids are strings, so the comparison comes before the
 * conversion: 101 with [101, 211] gives '101' and true. A missing selection gives false.
 */
const toValue = (id: number, name: string, selected?: number[] | null) => ({
  id: String(id),
  name,
  isSelected: selected?.includes(id) ?? false,
})

/**
 * Compares with null and not by truthiness, so that a bound of 0 stays '0'; only a missing bound
 * becomes an empty text.
 */
const toBound = (bound?: number | null) => (bound == null ? '' : String(bound))
