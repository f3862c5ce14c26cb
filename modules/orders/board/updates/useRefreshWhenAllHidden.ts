import {atom, useAtomValue} from 'jotai'
import {useEffect} from 'react'
import {
  boardItemsPositionListAtom,
  hiddenOrderIdListAtom,
  isLoadingOrdersAtom,
  isRefreshingOrdersAtom,
  OrdersBoardItemType,
} from '~/entities/ke-orders-entity'
import {refreshBoard} from './refreshBoard'
import type {NewOrders} from './useNewOrders'

/** The lengths tell nothing: the hidden list may hold an id twice, or one of an earlier board. */
const areAllHiddenAtom = atom(get => {
  const orders = get(boardItemsPositionListAtom).filter(({type}) => type === OrdersBoardItemType.snippet)
  const hiddenIds = get(hiddenOrderIdListAtom)
  return orders.length > 0 && orders.every(({id}) => hiddenIds.includes(id))
})

const needsRefreshAtom = atom(
  get => get(areAllHiddenAtom) && !get(isRefreshingOrdersAtom) && !get(isLoadingOrdersAtom),
)

/** A specialist who has hidden every order gets the next ones. */
export function useRefreshWhenAllHidden({reset}: NewOrders) {
  const needsRefresh = useAtomValue(needsRefreshAtom)
  useEffect(() => {
    if (!needsRefresh) return
    reset()
    refreshBoard()
  }, [needsRefresh, reset])
}
