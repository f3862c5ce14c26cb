import {getDefaultStore} from 'jotai'
import {useEffect} from 'react'
import {hideMapOrderAtom, hideOrderAtom, hidePlacemarkByOrderId} from '~/entities/ke-orders-entity'
import {useOrderRefusal, useSnackbar} from '~/modules/orders'

/** Also from the board beneath the map, which was loaded before the refusal. */
function removeFromMap(orderId: string) {
  hidePlacemarkByOrderId(orderId)
  getDefaultStore().set(hideMapOrderAtom, orderId)
  getDefaultStore().set(hideOrderAtom, orderId)
}

/** The refusals of the sheet. A new load takes the undo away: its list wouldn't hold the order. */
export function useMapRefusal(isLoading: boolean) {
  const snackbar = useSnackbar()
  const handleRefuseOrder = useOrderRefusal(snackbar, removeFromMap)
  const {hideSnackbar} = snackbar

  useEffect(() => {
    if (isLoading) hideSnackbar()
  }, [isLoading, hideSnackbar])

  return {snackbar, handleRefuseOrder}
}
