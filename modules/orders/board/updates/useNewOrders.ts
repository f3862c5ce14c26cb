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
  isBoardOutdatedAtom,
  isLoadingOrdersAtom,
  savedFilterAtom,
  setFreshOrdersCountWithStorageAtom,
} from '~/entities/ke-orders-entity'
import {launchArguments} from '~/platform/launchArguments'
import {newOrdersInterval} from './timing'

/** An answer that doesn't come is given up for lost, and a scroll may ask again. */
const LOST_AFTER_MS = 10_000

/** The app counts new orders while the specialist is on other screens. */
const countToAnnounceAtom = atom(get => (get(isBoardFocusedAtom) ? get(freshOrdersCountAtom) : 0))

/** A late save or purchase takes nobody back to the top of what he is reading. */
const hasOthersAtom = atom(get => get(isBoardFocusedAtom) && get(isBoardOutdatedAtom))

export type NewOrders = ReturnType<typeof useNewOrders>

/** Whether the board announces new orders, and when it asks for them. */
export function useNewOrders() {
  const [areAnnounced, setAnnounced] = useState(false)
  const lastAskedAt = useRef(0)
  /** A first page tells of all new orders, and so does their count. */
  const lastToldAt = useRef(Date.now())
  const isStandard = useAppSelector(getIsZelkoStandardActive)
  const interval = useMemo(
    () => newOrdersInterval(isStandard, launchArguments.number('updateBoardButtonTimeout')),
    [isStandard],
  )

  /** Cheap enough for every scroll event: it asks the server once in an interval. */
  const check = usePersistCallback(() => {
    const now = Date.now()
    if (now - lastToldAt.current < interval || now - lastAskedAt.current < LOST_AFTER_MS) return
    lastAskedAt.current = now
    const noteAnswer = () => {
      lastToldAt.current = now
    }
    checkNewOrders(() => {
      noteAnswer()
      setAnnounced(true)
    }, noteAnswer)
  })

  /** For whoever loads the board anew. */
  const reset = useCallback(() => {
    setAnnounced(false)
    lastAskedAt.current = Date.now()
  }, [])

  const countToAnnounce = useAtomValue(countToAnnounceAtom)
  const hasOthers = useAtomValue(hasOthersAtom)
  useEffect(() => {
    if (countToAnnounce !== 0 || hasOthers) setAnnounced(true)
  }, [countToAnnounce, hasOthers])

  const isLoading = useAtomValue(isLoadingOrdersAtom)
  useEffect(() => {
    if (isLoading) reset()
  }, [isLoading, reset])

  const firstPageLoadTs = useAtomValue(firstPageLoadTsAtom)
  useEffect(() => {
    if (!firstPageLoadTs) return
    reset()
    lastToldAt.current = Date.now()
    getDefaultStore().set(setFreshOrdersCountWithStorageAtom, 0)
  }, [firstPageLoadTs, reset])

  // The orders were counted for another filter.
  useEffect(() => getDefaultStore().sub(savedFilterAtom, () => setAnnounced(false)), [])

  return {areAnnounced, check, reset}
}
