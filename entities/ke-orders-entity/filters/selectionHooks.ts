import {atom, useAtomValue} from 'jotai'
import {calculateSelectedFiltersCount} from './FilterSelectedValues'
import {convertSelectedFiltersForAnalytics} from './filtersForAnalytics'
import {filterSelectedValuesAtom} from './selectionAtoms'

/** Of what is selected now; the session's `filtersForAnalytics` tell what the list was loaded with. */
export const selectedFiltersForAnalyticsAtom = atom(get =>
  convertSelectedFiltersForAnalytics(get(filterSelectedValuesAtom)),
)

export const useFiltersForAnalytics = () => useAtomValue(selectedFiltersForAnalyticsAtom)

export const useSelectedFiltersCount = (countsListOnce = false) =>
  calculateSelectedFiltersCount(useAtomValue(filterSelectedValuesAtom), countsListOnce)
