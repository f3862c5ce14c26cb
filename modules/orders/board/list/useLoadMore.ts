import type {FlashListRef} from '@shopify/flash-list'
import {usePersistCallback} from '@vandro/hooks'
import type {Attempt} from '@vandro/ke-common/account/accountState'
import {checkNetworkConnection} from '@vandro/ke-common/loading/checkNetworkConnection'
import {useAppSelector} from '@vandro/ke-common/store/hooks'
import {useRef} from 'react'
import {getIsZelkoStandardActive} from '~/entities/interface-data'
import {type BoardListRow, boards, loadMoreOrders} from '~/entities/ke-orders-entity'

/** How near the end of the list the next page is asked for, in heights of the screen. */
export const END_THRESHOLD = 0.5

export function isNearEnd(list: FlashListRef<BoardListRow>) {
  const {height} = list.getWindowSize()
  const end = list.getFirstItemOffset() + list.getChildContainerDimensions().height
  return list.getAbsoluteLastScrollOffset() + height * (1 + END_THRESHOLD) >= end
}

/** Asks for the next page, unless one is on its way for this board. */
export function useLoadMore() {
  const isZelkoStandardActive = useAppSelector(getIsZelkoStandardActive)
  const underWay = useRef<Attempt>(undefined)

  return usePersistCallback(() => {
    if (underWay.current?.isCurrent()) return
    const board = boards.join()
    underWay.current = board
    function onFinish() {
      if (underWay.current === board) underWay.current = undefined
    }
    void loadMoreOrders({checkNetworkConnection, isZelkoStandardActive, onFinish})
  })
}
