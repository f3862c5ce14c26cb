import type {KeSearchFrontFiltersInput, KeSearchRangeInput} from '@vandro/network/schema.generated'
import {PRICE_FREE_FILTER} from './BoardFilterItem'
import {chosenLists, type FilterSelectedValues, type RangeFilterValue} from './FilterSelectedValues'

const toRangeInput = ({fromValue, toValue}: RangeFilterValue): KeSearchRangeInput => ({
  ...(fromValue && {from: Number(fromValue)}),
  ...(toValue && {to: Number(toValue)}),
})

/** The selection as the server takes it: the codes of lists and ranges are the names of the fields. */
export function convertSelectedValuesForFiltersInput(
  selection: FilterSelectedValues,
): KeSearchFrontFiltersInput {
  const lists = chosenLists(selection).map(([code, values]) => [code, values.map(({id}) => Number(id))])
  const ranges = Object.entries(selection.rangeFilters).map(([code, range]) => [code, toRangeInput(range)])
  return {
    ...Object.fromEntries([...lists, ...ranges]),
    ...(PRICE_FREE_FILTER in selection.toggleFilters && {isPriceFree: true}),
  }
}
