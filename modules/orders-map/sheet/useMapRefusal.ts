import {usePersistCallback} from '@vandro/hooks'
import {getDefaultStore} from 'jotai'
import {useEffect, useRef} from 'react'
import {hideMapOrderAtom, hideOrderAtom, hidePlacemarkByOrderId} from '~/entities/ke-orders-entity'
import {type OnRefuse, useOrderRefusal, useSnackbar} from '~/modules/orders'

/** Also from the board beneath the map, which was loaded before the refusal. */
function removeFromMap(orderId: string) {
  hidePlacemarkByOrderId(orderId)
  getDefaultStore().set(hideMapOrderAtom, orderId)
  getDefaultStore().set(hideOrderAtom, orderId)
}

/** A refused order leaves the map when its snackbar does. A new load ends the waiting: its answer has the last word. */
export function useMapRefusal(isLoading: boolean) {
  const snackbar = useSnackbar()
  const refuse = useOrderRefusal(snackbar, removeFromMap)
  const dropLastRefusal = useRef<ReturnType<OnRefuse>>(undefined)

  useEffect(() => {
    if (isLoading) dropLastRefusal.current?.()
  }, [isLoading])

  const handleRefuseOrder: OnRefuse = usePersistCallback(refusal => {
    dropLastRefusal.current = refuse(refusal)
  })
  return {snackbar, handleRefuseOrder}
}
