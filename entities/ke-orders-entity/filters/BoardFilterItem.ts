import type * as Schema from '@vandro/network/schema.generated'

/** A filter as the server describes it, with what is saved in it. Its `id` is the filter's code. */
export type BoardFilterItem = Schema.KeSearchFilterItem

export type ListFilterItem = Schema.KeSearchListFilter & {type: 'LIST'}
export type RangeFilterItem = Schema.KeSearchRangeFilter & {type: 'RANGE'}
export type ToggleFilterItem = Schema.KeSearchToggleFilter & {type: 'TOGGLE'}

/** The one range that analytics report. */
export const PRICE_FILTER = 'price'
/** The one toggle that the server's input carries. */
export const PRICE_FREE_FILTER = 'is_price_free'

export const isListFilterItem = (item: BoardFilterItem): item is ListFilterItem => item.type === 'LIST'
export const isRangeFilterItem = (item: BoardFilterItem): item is RangeFilterItem => item.type === 'RANGE'
export const isToggleFilterItem = (item: BoardFilterItem): item is ToggleFilterItem => item.type === 'TOGGLE'

export const savedValuesOf = ({details}: ListFilterItem) =>
  details?.values?.filter(({isSelected}) => isSelected) ?? []
