/*
 * Converts in both directions between the server's filters and a selection. One function reads the
 * saved values out of the list, the other writes a selection into a copy of it, and neither
 * changes what it is given.
 */
import {
  type BoardFilterItem,
  isListFilterItem,
  isRangeFilterItem,
  isToggleFilterItem,
  type RangeFilterItem,
  savedValuesOf,
} from './BoardFilterItem'
import type {FilterSelectedValues, ListFilterValue, RangeFilterValue} from './FilterSelectedValues'

/**
 * Drops `isSelected` and the like: selections are compared with `isEqual`, where an extra field
 * would make equal choices differ.
 */
export const createListFilterSelectedValueFromFilterItem = ({id, name}: ListFilterValue) => ({id, name})

export const getSelectedValuesFromRangeFilter = ({details}: RangeFilterItem): RangeFilterValue => ({
  fromValue: details?.selectedFrom ?? '',
  toValue: details?.selectedTo ?? '',
})

/** What the server has saved, as a selection. Every range gets an entry, set or not. */
export function savedSelection(filters: readonly BoardFilterItem[]): FilterSelectedValues {
  // Built anew because the loop fills the maps; `NO_SELECTION` is shared and must stay empty.
  const selection: FilterSelectedValues = {listFilters: {}, rangeFilters: {}, toggleFilters: {}}
  for (const item of filters) {
    if (isRangeFilterItem(item)) {
      selection.rangeFilters[item.id] = getSelectedValuesFromRangeFilter(item)
    } else if (isListFilterItem(item) && savedValuesOf(item).length > 0) {
      // Unlike a range, a list with nothing saved gets no entry.
      selection.listFilters[item.id] = savedValuesOf(item).map(createListFilterSelectedValueFromFilterItem)
    } else if (isToggleFilterItem(item) && item.details?.isSelected) {
      selection.toggleFilters[item.id] = {description: item.name ?? ''}
    }
  }
  return selection
}

/** The list as the server gives it once this selection is saved. */
export const withSavedSelection = (
  filters: readonly BoardFilterItem[],
  {listFilters, rangeFilters, toggleFilters}: FilterSelectedValues,
) =>
  filters.map(item => {
    if (isRangeFilterItem(item)) {
      // A range without an entry gets undefined bounds, which read back as empty texts.
      const {fromValue, toValue} = rangeFilters[item.id] ?? {}
      return {...item, details: {...item.details, selectedFrom: fromValue, selectedTo: toValue}}
    }
    if (isListFilterItem(item)) {
      // Without an entry no id is chosen, so the values saved earlier are unmarked.
      const chosenIds = listFilters[item.id]?.map(({id}) => id) ?? []
      const values = item.details?.values?.map(value => ({
        ...value,
        isSelected: chosenIds.includes(value.id),
      }))
      return {...item, details: {values}}
    }
    // The key alone turns a toggle on, whatever its description.
    return isToggleFilterItem(item)
      ? {...item, details: {...item.details, isSelected: item.id in toggleFilters}}
      : item
  })
