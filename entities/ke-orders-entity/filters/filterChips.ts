/*
 * Turns the server's filters into chips for display. The selection decides whether a filter counts
 * as chosen, the type of the filter picks the builder of its chip, and the chips are then put in
 * order of their quick position. The values shown come from the saved details, so a chip follows
 * an edit of the selection only once the list holds it too.
 */
import {
  type BoardFilterItem,
  isListFilterItem,
  isRangeFilterItem,
  isToggleFilterItem,
  type ListFilterItem,
  type RangeFilterItem,
  savedValuesOf,
  type ToggleFilterItem,
} from './BoardFilterItem'
import {type FilterSelectedValues, isFilterItemSelected} from './FilterSelectedValues'

export interface FilterChip {
  code: string
  title: string
  /** "и ещё 2" */
  suffix?: string
  /**
   * The sort key: a null or missing position counts as 0 and so comes before 1.
   */
  quickPosition: number
  /** Something is chosen in the filter: the chip names it and has a cross. */
  deletable: boolean
}

/** A position of null makes a quick filter too. */
export const getQuickFilterItems = (items: readonly BoardFilterItem[]) =>
  items.filter(item => 'quickPosition' in item)

const namedChip = ({id, name, quickPosition}: BoardFilterItem, deletable: boolean): FilterChip => ({
  code: id,
  title: name ?? '',
  quickPosition: quickPosition ?? 0,
  deletable,
})

/**
 * A toggle has no value to show, so its title is the same whether it is on or off.
 */
export const getChipFromToggleFilterItem = (item: ToggleFilterItem, deletable: boolean): FilterChip => ({
  ...namedChip(item, deletable),
  title: item.details?.quickFilterName ?? '',
})

export function getChipFromRangeFilterItem(item: RangeFilterItem, deletable: boolean): FilterChip {
  const chip = namedChip(item, deletable)
  if (!deletable) return chip
  const {selectedFrom, selectedTo, units} = item.details ?? {}
  const bounds = (selectedFrom ? `от ${selectedFrom} ` : '') + (selectedTo ? `до ${selectedTo} ` : '')
  // From "100" with the units "₽" comes "от 100 ₽". With neither bound saved the title is empty,
  // and the units are left out.
  return {...chip, title: bounds && bounds + (units ?? '')}
}

export function getChipFromListFilterItem(item: ListFilterItem, deletable: boolean): FilterChip {
  const chip = namedChip(item, deletable)
  if (!deletable) return chip
  // With 12 and 7 saved, the first gives the title and the one left gives "и ещё 1"; a single
  // value gets no suffix.
  const [first, ...others] = savedValuesOf(item)
  return {...chip, title: first?.name ?? '', suffix: others.length ? `и ещё ${others.length}` : undefined}
}

/**
 * A filter of another type gives undefined, which the caller's `flatMap` drops.
 */
export function getFilterChipFromFilterItem(item: BoardFilterItem, deletable: boolean) {
  if (isListFilterItem(item)) return getChipFromListFilterItem(item, deletable)
  if (isRangeFilterItem(item)) return getChipFromRangeFilterItem(item, deletable)
  return isToggleFilterItem(item) ? getChipFromToggleFilterItem(item, deletable) : undefined
}

/** The texts tell what the server has saved; whether a chip is deletable, the selection tells. */
export const getSortedChipsFromFilterItems = (
  items: readonly BoardFilterItem[],
  selection: FilterSelectedValues,
  onlyDeletable = false,
) =>
  items
    .flatMap(item => getFilterChipFromFilterItem(item, isFilterItemSelected(item, selection)) ?? [])
    .filter(({deletable}) => deletable || !onlyDeletable)
    .sort((one, other) => one.quickPosition - other.quickPosition)
