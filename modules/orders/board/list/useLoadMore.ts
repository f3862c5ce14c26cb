import {usePersistCallback} from '@vandro/hooks'
import {checkNetworkConnection} from '@vandro/ke-common/loading/checkNetworkConnection'
import {useAppSelector} from '@vandro/ke-common/store/hooks'
import {useRef} from 'react'
import {getIsZelkoStandardActive} from '~/entities/interface-data'
import {loadMoreOrders} from '~/entities/ke-orders-entity'

/** Asks for the next page, unless one is on its way. */
export function useLoadMore() {
  const isZelkoStandardActive = useAppSelector(getIsZelkoStandardActive)
  const isUnderWay = useRef(false)

  function onFinish() {
    isUnderWay.current = false
  }

  return usePersistCallback(() => {
    if (isUnderWay.current) return
    isUnderWay.current = true
    void loadMoreOrders({checkNetworkConnection, isZelkoStandardActive, onFinish})
  })
}
