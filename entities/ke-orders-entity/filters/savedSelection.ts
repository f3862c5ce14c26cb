import {
  type BoardFilterItem,
  isListFilterItem,
  isRangeFilterItem,
  isToggleFilterItem,
  type RangeFilterItem,
  savedValuesOf,
} from './BoardFilterItem'
import type {FilterSelectedValues, ListFilterValue, RangeFilterValue} from './FilterSelectedValues'

export const createListFilterSelectedValueFromFilterItem = ({id, name}: ListFilterValue) => ({id, name})

export const getSelectedValuesFromRangeFilter = ({details}: RangeFilterItem): RangeFilterValue => ({
  fromValue: details?.selectedFrom ?? '',
  toValue: details?.selectedTo ?? '',
})

/** What the server has saved, as a selection. Every range gets an entry, set or not. */
export function savedSelection(filters: readonly BoardFilterItem[]): FilterSelectedValues {
  const selection: FilterSelectedValues = {listFilters: {}, rangeFilters: {}, toggleFilters: {}}
  for (const item of filters) {
    if (isRangeFilterItem(item)) {
      selection.rangeFilters[item.id] = getSelectedValuesFromRangeFilter(item)
    } else if (isListFilterItem(item) && savedValuesOf(item).length > 0) {
      selection.listFilters[item.id] = savedValuesOf(item).map(createListFilterSelectedValueFromFilterItem)
    } else if (isToggleFilterItem(item) && item.details?.isSelected) {
      selection.toggleFilters[item.id] = {description: item.name ?? ''}
    }
  }
  return selection
}
