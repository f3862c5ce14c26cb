import sum from 'lodash/sum'
import {
  type BoardFilterItem,
  isListFilterItem,
  isRangeFilterItem,
  isToggleFilterItem,
} from './BoardFilterItem'

export interface ListFilterValue {
  id: string
  name: string
}

/** An empty text is a bound that is not set. */
export interface RangeFilterValue {
  fromValue: string
  toValue: string
}

/** The copy of the filter that the screens edit; each map goes by the filter's code. */
export interface FilterSelectedValues {
  listFilters: Record<string, ListFilterValue[]>
  rangeFilters: Record<string, RangeFilterValue>
  /** Only the toggles that are on, each with its name. */
  toggleFilters: Record<string, {description: string}>
}

export const NO_SELECTION: FilterSelectedValues = {listFilters: {}, rangeFilters: {}, toggleFilters: {}}

export const isRangeFilterSelected = (range?: RangeFilterValue) => Boolean(range?.fromValue || range?.toValue)

/** The codes and values of the lists in which something is chosen. */
export const chosenLists = ({listFilters}: FilterSelectedValues) =>
  Object.entries(listFilters).filter(([, values]) => values.length > 0)

export function isFilterItemSelected(item: BoardFilterItem, selection: FilterSelectedValues) {
  const code = item.id
  if (isListFilterItem(item)) return Boolean(selection.listFilters[code]?.length)
  if (isRangeFilterItem(item)) return isRangeFilterSelected(selection.rangeFilters[code])
  return isToggleFilterItem(item) && Boolean(selection.toggleFilters[code]?.description)
}

export function calculateSelectedFiltersCount(selection: FilterSelectedValues, countsListOnce = false) {
  const lists = sum(chosenLists(selection).map(([, values]) => (countsListOnce ? 1 : values.length)))
  const ranges = Object.values(selection.rangeFilters).filter(isRangeFilterSelected).length
  return lists + ranges + Object.keys(selection.toggleFilters).length
}

export const isBoardWithFilters = (selection?: FilterSelectedValues) =>
  selection !== undefined && calculateSelectedFiltersCount(selection) > 0
