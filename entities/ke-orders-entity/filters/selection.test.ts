/*
 * Takes one list of filters through the conversions to a selection, the server's input, analytics
 * and chips, then checks how the selection atoms reset and toggle.
 */
import {createStore} from 'jotai'
import type {ListFilterItem, RangeFilterItem, ToggleFilterItem} from './BoardFilterItem'
import {convertSelectedValuesForFiltersInput} from './convertSelectedValuesForFiltersInput'
import {calculateSelectedFiltersCount, NO_SELECTION} from './FilterSelectedValues'
import {getQuickFilterItems, getSortedChipsFromFilterItems} from './filterChips'
import {convertSelectedFiltersForAnalytics} from './filtersForAnalytics'
import {savedSelection} from './savedSelection'
import * as selection from './selectionAtoms'

const value = (id: string, isSelected: boolean) => ({id, name: `Услуга ${id}`, isSelected})

/**
 * "places" and "urgent" have no `quickPosition` key and so make no quick filters, whereas the null
 * of "specialties" does make one.
 */
const FILTERS: (ListFilterItem | RangeFilterItem | ToggleFilterItem)[] = [
  {id: 'price', type: 'RANGE', name: 'Цена', quickPosition: 2, details: {selectedFrom: '100', units: '₽'}},
  {id: 'age', type: 'RANGE', name: 'Возраст', quickPosition: 3, details: {selectedTo: null}},
  {
    id: 'specialties',
    type: 'LIST',
    name: 'Услуги',
    quickPosition: null,
    details: {values: [value('12', true), value('3', false), value('7', true)]},
  },
  {id: 'places', type: 'LIST', details: {values: [value('1', false)]}},
  {id: 'urgent', type: 'TOGGLE', name: 'Срочно', details: {isSelected: true}},
  {
    id: 'is_price_free',
    type: 'TOGGLE',
    name: 'Цена договорная',
    quickPosition: 1,
    details: {isSelected: true, quickFilterName: 'Договорная'},
  },
]
const SAVED = savedSelection(FILTERS)

test('what is saved goes back to the server as numbers, with its empty ranges and only the one toggle', () => {
  // "age" is sent as an empty object because every range has an entry, and "urgent" is left out
  // because the input carries no other toggle than the free price.
  expect(convertSelectedValuesForFiltersInput(SAVED)).toStrictEqual({
    specialties: [12, 7],
    price: {from: 100},
    age: {},
    isPriceFree: true,
  })
  // A list that was emptied but kept its entry is not sent at all.
  expect(convertSelectedValuesForFiltersInput({...NO_SELECTION, listFilters: {places: []}})).toStrictEqual({})
})

test('only what is set is counted and reported', () => {
  // Two services, the price and two toggles make 5; with the list counted once they make 4. "age"
  // has no bound and adds nothing.
  expect([calculateSelectedFiltersCount(SAVED), calculateSelectedFiltersCount(SAVED, true)]).toEqual([5, 4])
  expect(convertSelectedFiltersForAnalytics(SAVED)).toEqual({
    filter_specialties_ids: ['12', '7'],
    filter_p_from: '100',
    filter_others_ids: ['urgent', 'is_price_free'],
  })
})

test.each([
  [SAVED, true, ['Услуга 12 и ещё 1', 'Договорная', 'от 100 ₽']],
  [NO_SELECTION, true, []],
  [NO_SELECTION, false, ['Услуги', 'Договорная', 'Цена', 'Возраст']],
])('chips %#: a chosen filter names its value, another its own name', (chosen, onlyDeletable, titles) => {
  // The order follows the positions 0 (from null), 1, 2 and 3. In the first row "age" is missing
  // since it has no bound; in the last nothing is chosen, so the same saved values don't show and
  // the chips carry their plain names.
  const chips = getSortedChipsFromFilterItems(getQuickFilterItems(FILTERS), chosen, onlyDeletable)
  expect(chips.map(({title, suffix}) => [title, suffix].join(' ').trim())).toEqual(titles)
})

// Without codes everything goes, even the entries of the ranges, while an empty array resets
// nothing. A range reset by its code keeps an entry with empty bounds, a list or toggle loses its
// entry, and an unknown code is ignored.
test.each([
  [undefined, NO_SELECTION],
  [[], SAVED],
  [
    ['price', 'specialties', 'urgent', 'unknown'],
    {
      listFilters: {},
      rangeFilters: {price: {fromValue: '', toValue: ''}, age: {fromValue: '', toValue: ''}},
      toggleFilters: {is_price_free: {description: 'Цена договорная'}},
    },
  ],
])('a reset of %j leaves the rest', (filterCodesToReset, expected) => {
  // A store of its own for each case, so that no selection carries over from another.
  const atoms = createStore()
  atoms.set(selection.setFiltersInitialSelectedValuesAtom, FILTERS)
  atoms.set(selection.resetFiltersSelectedValuesAtom, {filters: FILTERS, filterCodesToReset})

  expect(atoms.get(selection.filterSelectedValuesAtom)).toEqual(expected)
})

test('a toggle without a description is off', () => {
  const atoms = createStore()
  atoms.set(selection.setToggleFiltersAtom, {filterId: 'a', description: 'А'})
  atoms.set(selection.setToggleFiltersAtom, {filterId: 'b', description: 'Б'})
  atoms.set(selection.setToggleFiltersAtom, {filterId: 'a', description: ''})

  // The key itself must be gone, because the count of selected filters goes by the keys of the
  // toggles.
  expect(atoms.get(selection.toggleFiltersAtom)).toEqual({b: {description: 'Б'}})
})
