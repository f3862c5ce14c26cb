/*
 * Edits one range filter in local state. The fields get the raw texts, while the selection handed
 * to the layout and the value written to the atom both pass through cleanRange, so the orders are
 * counted for the same range that the button keeps.
 */
import {useAtomValue, useSetAtom} from 'jotai'
import {useMemo, useState} from 'react'
import {
  type RangeFilterItem as RangeFilter,
  selectedValuesAtom,
  setRangeFiltersAtom,
} from '~/entities/ke-orders-entity'
import {cleanRange, EMPTY_RANGE} from '../range/cleanRange'
import {RangeFilterItem} from '../range/RangeFilterItem'
import {type FilterSheetProps, FiltersModalLayout} from './FiltersModalLayout'

/** Edits a copy of one range, which only the button keeps. The fields show the texts as they were typed. */
export function RangeFilterWrapper({filterItem, ...sheet}: FilterSheetProps & {filterItem: RangeFilter}) {
  const filterCode = filterItem.id
  const selection = useAtomValue(selectedValuesAtom)
  const setRange = useSetAtom(setRangeFiltersAtom)
  // Read at mount only; a filter without a saved range starts from EMPTY_RANGE. Cleaning the texts
  // here, and not on the way out, could change a field while someone is still typing in it.
  const [typed, setTyped] = useState(selection.rangeFilters[filterCode] ?? EMPTY_RANGE)
  const edited = useMemo(
    () => ({...selection, rangeFilters: {...selection.rangeFilters, [filterCode]: cleanRange(typed)}}),
    [selection, filterCode, typed],
  )

  return (
    <FiltersModalLayout
      {...sheet}
      filterName={filterItem.name}
      edited={edited}
      onClearPress={() => setTyped(EMPTY_RANGE)}
      keepChoice={() => setRange({filterCode, ...cleanRange(typed)})}
    >
      <RangeFilterItem autoFocus filterItem={filterItem} range={typed} onChangeRange={setTyped} />
    </FiltersModalLayout>
  )
}
