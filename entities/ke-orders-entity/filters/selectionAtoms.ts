/*
 * Keeps what is selected in the filters as one value with three maps, for lists, ranges and
 * toggles, keyed by filter id. The read atoms give the whole value or one map of it. Edits go
 * through `editAtom`, whose rule returns just the maps it changes, and the others are carried over
 * from the held value. Taking over the server's saved filters replaces the whole value instead.
 */
import {accountAtom} from '@vandro/ke-common/account/accountState'
import {atom} from 'jotai'
import {
  type BoardFilterItem,
  isListFilterItem,
  isRangeFilterItem,
  isToggleFilterItem,
} from './BoardFilterItem'
import {
  type FilterSelectedValues,
  type ListFilterValue,
  NO_SELECTION,
  type RangeFilterValue,
} from './FilterSelectedValues'
import {savedSelection} from './savedSelection'

/**
 * Not exported, so other modules can change the selection only through the write atoms below.
 */
const selectionAtom = accountAtom(NO_SELECTION)

export const filterSelectedValuesAtom = atom(get => get(selectionAtom))
export const listFiltersAtom = atom(get => get(selectionAtom).listFilters)
export const rangeFiltersAtom = atom(get => get(selectionAtom).rangeFilters)
export const toggleFiltersAtom = atom(get => get(selectionAtom).toggleFilters)

/** Takes over what the server has saved. This is no edit. */
export const setFiltersInitialSelectedValuesAtom = atom(null, (_get, set, filters: BoardFilterItem[]) =>
  set(selectionAtom, savedSelection(filters)),
)

/** A write atom whose rule gives the maps that it changes. */
const editAtom = <Edit>(rule: (edit: Edit, held: FilterSelectedValues) => Partial<FilterSelectedValues>) =>
  atom(null, (_get, set, edit: Edit) => set(selectionAtom, held => ({...held, ...rule(edit, held)})))

const without = <Value>(map: Record<string, Value>, codes: string[]) =>
  Object.fromEntries(Object.entries(map).filter(([code]) => !codes.includes(code)))

/**
 * Both bounds are replaced together, so an edit of one must also pass the other.
 */
export const setRangeFiltersAtom = editAtom<{filterCode: string} & RangeFilterValue>(
  ({filterCode, fromValue, toValue}, {rangeFilters}) => ({
    rangeFilters: {...rangeFilters, [filterCode]: {fromValue, toValue}},
  }),
)

/**
 * An empty `selectedItems` leaves the filter's key in the map with an empty list.
 */
export const setListFiltersAtom = editAtom<{filterCode: string; selectedItems: ListFilterValue[]}>(
  ({filterCode, selectedItems}, {listFilters}) => ({
    listFilters: {...listFilters, [filterCode]: selectedItems},
  }),
)

/** Without a description it switches the toggle off. */
export const setToggleFiltersAtom = editAtom<{filterId: string; description?: string}>(
  ({filterId, description}, {toggleFilters}) => ({
    toggleFilters: description
      ? {...toggleFilters, [filterId]: {description}}
      : without(toggleFilters, [filterId]),
  }),
)

export const resetFiltersToInitialAtom = editAtom<FilterSelectedValues>(selection => selection)

/** Without codes it empties the whole selection. */
export const resetFiltersSelectedValuesAtom = editAtom<{
  filters: BoardFilterItem[]
  filterCodesToReset?: string[]
}>(({filters, filterCodesToReset: codes}, held) => {
  // An empty array is not the same as no codes: it goes on and resets nothing.
  if (!codes) return NO_SELECTION
  // A code counts only if `filters` has an item of the asked type with that id; others are
  // ignored.
  const codesOf = (isOfType: (item: BoardFilterItem) => boolean) =>
    filters.filter(item => isOfType(item) && codes.includes(item.id)).map(({id}) => id)
  // Unlike lists and toggles, a range keeps its key and has its entry overwritten; one not held
  // before gains an entry.
  const emptyRanges = codesOf(isRangeFilterItem).map(code => [code, {fromValue: '', toValue: ''}])
  return {
    listFilters: without(held.listFilters, codesOf(isListFilterItem)),
    rangeFilters: {...held.rangeFilters, ...Object.fromEntries(emptyRanges)},
    toggleFilters: without(held.toggleFilters, codesOf(isToggleFilterItem)),
  }
})
