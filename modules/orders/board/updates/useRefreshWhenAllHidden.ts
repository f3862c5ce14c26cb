import {atom, useAtomValue} from 'jotai'
import {useEffect} from 'react'
import {
  areAllOrdersHidden,
  boardItemsPositionListAtom,
  hiddenOrderIdListAtom,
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

const needsRefreshAtom = atom(get => get(areAllHiddenAtom) && !BUSY_FLAGS.some(get))

/** A specialist who has hidden every order gets the next ones. */
export function useRefreshWhenAllHidden({reset}: NewOrders) {
  const needsRefresh = useAtomValue(needsRefreshAtom)
  useEffect(() => {
    if (!needsRefresh) return
    reset()
    refreshBoard()
  }, [needsRefresh, reset])
}
