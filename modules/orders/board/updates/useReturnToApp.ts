import {useUpdateEffect} from '@vandro/hooks'
import {getAppLastHideDate, getAppLastOpenedDate} from '@vandro/ke-common/store/appSlice'
import {useAppSelector} from '@vandro/ke-common/store/hooks'
import {refreshAfterAbsence} from './refreshBoard'
import {isLongAbsence} from './timing'
import type {NewOrders} from './useNewOrders'

/** After a long time in the background the board starts over; after a short one it only looks for new orders. */
export function useReturnToApp(newOrders: NewOrders) {
  const lastOpenedDate = useAppSelector(getAppLastOpenedDate)
  const lastHideDate = useAppSelector(getAppLastHideDate)

  useUpdateEffect(() => {
    if (!isLongAbsence(lastHideDate, Date.now())) return newOrders.check()
    newOrders.reset()
    refreshAfterAbsence()
  }, [lastOpenedDate])
}
