import {atom, useAtomValue} from 'jotai'
import {useEffect} from 'react'
import {
  areAllOrdersHidden,
  boardItemsPositionListAtom,
  hiddenOrderIdListAtom,
  isBoardFocusedAtom,
  isBoardOutdatedAtom,
  isLoadingOrdersAtom,
  isRefreshingOrdersAtom,
  isRefusingOrderAtom,
} from '~/entities/ke-orders-entity'
import {refreshBoard} from './refreshBoard'
import type {NewOrders} from './useNewOrders'

const areAllHiddenAtom = atom(get =>
  areAllOrdersHidden(get(boardItemsPositionListAtom), get(hiddenOrderIdListAtom)),
)

const BUSY_FLAGS = [isRefreshingOrdersAtom, isLoadingOrdersAtom, isRefusingOrderAtom]

const needsRefreshAtom = atom(
  get =>
    (get(areAllHiddenAtom) || (get(isBoardOutdatedAtom) && get(isBoardFocusedAtom))) && !BUSY_FLAGS.some(get),
)

/** A specialist who has hidden every order, or comes back with other services, places or access, gets the next ones. */
export function useOwnRefresh({reset}: NewOrders) {
  const needsRefresh = useAtomValue(needsRefreshAtom)
  useEffect(() => {
    if (!needsRefresh) return
    reset()
    refreshBoard()
  }, [needsRefresh, reset])
}
