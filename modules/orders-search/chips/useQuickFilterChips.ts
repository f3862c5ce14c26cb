import {useUpdateEffect} from '@vandro/hooks'
import {getDefaultStore, useAtomValue} from 'jotai'
import {useState} from 'react'
import {
  type BoardFilterItem,
  getQuickFilterItems,
  getSortedChipsFromFilterItems,
  ordersFilterParamsSafeAtom,
  selectedValuesAtom,
} from '~/entities/ke-orders-entity'

const chipsOf = (filters: BoardFilterItem[]) =>
  getSortedChipsFromFilterItems(getQuickFilterItems(filters), getDefaultStore().get(selectedValuesAtom), true)

/** The chips of the chosen filters. They follow the server's list, not the edits of a filter screen above them. */
export function useQuickFilterChips() {
  const filters = useAtomValue(ordersFilterParamsSafeAtom)
  const [chips, setChips] = useState(() => chipsOf(filters))
  useUpdateEffect(() => setChips(chipsOf(filters)), [filters])
  return {chips, setChips}
}
