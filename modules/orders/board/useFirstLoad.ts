import {useOnFirstRender} from '@vandro/hooks'
import {useAtomValue} from 'jotai'
import {useState} from 'react'
import {getInitialOrdersList, isLoadingOrdersAtom} from '~/entities/ke-orders-entity'

/** Loads the board when it mounts, and tells whether that load is running. */
export function useFirstLoad() {
  const [isDone, setDone] = useState(false)
  const isLoading = useAtomValue(isLoadingOrdersAtom)
  useOnFirstRender(() => getInitialOrdersList().then(() => setDone(true)))
  return isLoading && !isDone
}
