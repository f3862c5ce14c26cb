/*
 * Edits the choice of one list filter in local state, with a checkbox for each value on offer. A
 * tap changes the local copy, and the selection merged with it goes to the layout for counting.
 * The shared atom is written when the layout's button calls keepChoice; closing the sheet
 * otherwise drops the copy.
 */
import {useAtomValue, useSetAtom} from 'jotai'
import {memo, useCallback, useMemo, useState} from 'react'
import {
  type ListFilterItem,
  type ListFilterValue,
  selectedValuesAtom,
  setListFiltersAtom,
} from '~/entities/ke-orders-entity'
import {Checkbox} from '~/shared/ui/uikit'
import {type FilterSheetProps, FiltersModalLayout} from './FiltersModalLayout'

/** In the order of the ids, however they were tapped. */
const withValue = (chosen: ListFilterValue[], value: ListFilterValue) =>
  [...chosen, value].sort((one, other) => Number(one.id) - Number(other.id))

/** Edits a copy of one list's choice, which only the button keeps. */
export function ListFilterWrapper({filterItem, ...sheet}: FilterSheetProps & {filterItem: ListFilterItem}) {
  const filterCode = filterItem.id
  const selection = useAtomValue(selectedValuesAtom)
  const setList = useSetAtom(setListFiltersAtom)
  // Read from the selection at mount only, so later changes of the atom don't overwrite what is
  // being edited.
  const [chosen, setChosen] = useState(selection.listFilters[filterCode] ?? [])
  const edited = useMemo(
    () => ({...selection, listFilters: {...selection.listFilters, [filterCode]: chosen}}),
    [selection, filterCode, chosen],
  )

  // Stays the same function while mounted, because the updater receives the current choice. A new
  // function on each render would defeat the memo of the rows.
  const choose = useCallback(
    (value: ListFilterValue, isChosen: boolean) =>
      setChosen(values => {
        // The value is removed first in either case, so checking it twice can't double it. With
        // ids 2 and 10 chosen, checking 5 gives 2, 5, 10, since ids are compared as numbers.
        const others = values.filter(({id}) => id !== value.id)
        return isChosen ? withValue(others, value) : others
      }),
    [],
  )
  const chosenIds = new Set(chosen.map(({id}) => id))

  return (
    <FiltersModalLayout
      {...sheet}
      filterName={filterItem.name}
      edited={edited}
      onClearPress={() => setChosen([])}
      keepChoice={() => setList({filterCode, selectedItems: chosen})}
      rows={filterItem.details?.values?.map(({id, name}) => (
        <ValueRow key={id} id={id} name={name} isChosen={chosenIds.has(id)} choose={choose} />
      ))}
    />
  )
}

interface RowProps extends ListFilterValue {
  isChosen: boolean
  choose(value: ListFilterValue, isChosen: boolean): void
}

/** There may be hundreds, and a tap changes one. */
const ValueRow = memo(function ValueRow({id, name, isChosen, choose}: RowProps) {
  // The row takes id and name as separate props, because an object built on each render would
  // never compare equal in memo.
  return (
    <Checkbox
      fullWidth
      label={name}
      labelPosition="start"
      checked={isChosen}
      onChange={willBeChosen => choose({id, name}, willBeChosen)}
    />
  )
})
