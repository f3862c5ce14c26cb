import {useOnReturn} from '~/entities/ke-orders-entity'
import {refreshAfterAbsence} from './refreshBoard'
import type {NewOrders} from './useNewOrders'

/** After a long time in the background the board starts over; after a short one it only looks for new orders. */
export const useReturnToApp = (newOrders: NewOrders) =>
  useOnReturn(isAfterLongAbsence => {
    if (!isAfterLongAbsence) return newOrders.check()
    newOrders.reset()
    refreshAfterAbsence()
  })
