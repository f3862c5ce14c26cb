import {useAppSelector} from '@vandro/ke-common/store/hooks'
import {useAtomValue} from 'jotai'
import {useState} from 'react'
import {getIsZelkoStandardActive} from '~/entities/interface-data'
import {isSavingQuickFiltersAtom, plainSearchQueryAtom} from '~/entities/ke-orders-entity'
import {useFitlerCount} from './useFitlerCount'

/**
 * The standard tariff has no search and no filters. But what was set before goes on hiding orders, so the controls stay
 * until it is taken away, and the orders that it has hidden are there.
 */
export function useHasSearchControls(isMap = false) {
  const isStandard = useAppSelector(getIsZelkoStandardActive)
  const filterCount = useFitlerCount(isMap)
  const isAnythingSet = useAtomValue(plainSearchQueryAtom) !== '' || filterCount > 0
  const isLoading = useAtomValue(isSavingQuickFiltersAtom)
  const [areNeeded, setNeeded] = useState(isAnythingSet)
  if (areNeeded !== isAnythingSet && !(areNeeded && isLoading)) setNeeded(isAnythingSet)
  return !isStandard || areNeeded
}
