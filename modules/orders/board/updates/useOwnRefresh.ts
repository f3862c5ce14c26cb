import {atom, getDefaultStore, useAtomValue} from 'jotai'
import {useCallback, useEffect} from 'react'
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

const needsRefreshAtom = atom(get => get(areAllHiddenAtom) && !BUSY_FLAGS.some(get))

/** A specialist who has hidden every order, or comes back with other services, places or access, gets the next ones. */
export function useOwnRefresh({reset}: NewOrders) {
  const refresh = useCallback(() => {
    reset()
    refreshBoard()
  }, [reset])

  const needsRefresh = useAtomValue(needsRefreshAtom)
  useEffect(() => {
    if (needsRefresh) refresh()
  }, [needsRefresh, refresh])

  const isFocused = useAtomValue(isBoardFocusedAtom)
  useEffect(() => {
    if (isFocused && getDefaultStore().get(isBoardOutdatedAtom)) refresh()
  }, [isFocused, refresh])
}
