/*
 * Turns a selection into the parameters of an event, in which a filter that is not set adds no
 * key.
 */
import {PRICE_FILTER} from './BoardFilterItem'
import {
  chosenLists,
  type FilterSelectedValues,
  isBoardWithFilters,
  NO_SELECTION,
} from './FilterSelectedValues'

/** The parameters of an event whose names begin with "filter_". */
export type FiltersForAnalytics = Record<string, string | string[]>

export function convertSelectedFiltersForAnalytics(selection = NO_SELECTION): FiltersForAnalytics {
  const params: FiltersForAnalytics = {}
  // The services 12 and 7 under the code "specialties" become `filter_specialties_ids: ['12',
  // '7']`.
  for (const [code, values] of chosenLists(selection)) params[`filter_${code}_ids`] = values.map(({id}) => id)

  const price = selection.rangeFilters[PRICE_FILTER]
  if (price?.fromValue) params.filter_p_from = price.fromValue
  if (price?.toValue) params.filter_p_to = price.toValue

  const toggles = Object.keys(selection.toggleFilters)
  if (toggles.length > 0) params.filter_others_ids = toggles
  return params
}

/**
 * The two can differ: with only a range other than the price set, the flag is true and the
 * parameters are empty.
 */
export const generateFiltersDataForAnalytics = (selection?: FilterSelectedValues) => ({
  isBoardWithFilters: isBoardWithFilters(selection),
  filtersForAnalytics: convertSelectedFiltersForAnalytics(selection),
})
