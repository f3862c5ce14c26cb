import {useAtomValue} from 'jotai'
import {isHistoryFirstAtom, useSelectedFiltersCount} from '~/entities/ke-orders-entity'

/**
 * The number on the filter button. "Seen first" counts as a filter of the board; the map has no such order. The misspelt
 * name is kept.
 */
export function useFitlerCount(isMap = false) {
  const isHistoryFirst = useAtomValue(isHistoryFirstAtom)
  return useSelectedFiltersCount(true) + Number(isHistoryFirst && !isMap)
}
