import {usePersistCallback} from '@vandro/hooks'
import {useAppSelector} from '@vandro/ke-common/store/hooks'
import {atom, getDefaultStore, useAtomValue} from 'jotai'
import {useCallback, useEffect, useMemo, useRef, useState} from 'react'
import {getIsZelkoStandardActive} from '~/entities/interface-data'
import {
  checkNewOrders,
  firstPageLoadTsAtom,
  freshOrdersCountAtom,
  isBoardFocusedAtom,
  isLoadingOrdersAtom,
  ordersFilterParamsAtom,
  setFreshOrdersCountWithStorageAtom,
} from '~/entities/ke-orders-entity'
import {launchArguments} from '~/platform/launchArguments'
import {newOrdersInterval} from './timing'

/** The app counts new orders while the specialist is on other screens. */
const countToAnnounceAtom = atom(get => (get(isBoardFocusedAtom) ? get(freshOrdersCountAtom) : 0))

export type NewOrders = ReturnType<typeof useNewOrders>

/** Whether the board announces new orders, and when it asks for them. */
export function useNewOrders() {
  const [areAnnounced, setAnnounced] = useState(false)
  const lastAskedAt = useRef(Date.now())
  const isStandard = useAppSelector(getIsZelkoStandardActive)
  const interval = useMemo(
    () => newOrdersInterval(isStandard, launchArguments.number('updateBoardButtonTimeout')),
    [isStandard],
  )

  /** Cheap enough for every scroll event: it asks the server once in an interval. */
  const check = usePersistCallback(() => {
    if (Date.now() - lastAskedAt.current < interval) return
    lastAskedAt.current = Date.now()
    checkNewOrders(() => setAnnounced(true))
  })

  /** For whoever loads the board anew. */
  const reset = useCallback(() => {
    setAnnounced(false)
    lastAskedAt.current = Date.now()
  }, [])

  const countToAnnounce = useAtomValue(countToAnnounceAtom)
  useEffect(() => {
    if (countToAnnounce !== 0) setAnnounced(true)
  }, [countToAnnounce])

  const isLoading = useAtomValue(isLoadingOrdersAtom)
  useEffect(() => {
    if (isLoading) reset()
  }, [isLoading, reset])

  const firstPageLoadTs = useAtomValue(firstPageLoadTsAtom)
  useEffect(() => {
    if (!firstPageLoadTs) return
    reset()
    getDefaultStore().set(setFreshOrdersCountWithStorageAtom, 0)
  }, [firstPageLoadTs, reset])

  // The orders were counted for another filter.
  useEffect(() => getDefaultStore().sub(ordersFilterParamsAtom, () => setAnnounced(false)), [])

  return {areAnnounced, check, reset}
}
