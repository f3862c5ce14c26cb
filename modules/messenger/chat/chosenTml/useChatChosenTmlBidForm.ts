import {usePersistCallback} from '@vandro/hooks'
import {queryCache} from '@vandro/ke-common/loading/queryCache'
import {useAppDispatch, useAppSelector} from '@vandro/ke-common/store/hooks'
import {useAtomValue} from 'jotai'
import {useEffect, useLayoutEffect, useState} from 'react'
import {profileIdAtom} from '~/entities/ke-profile-entity'
import {BidType, createOrderSelector, getOrder, useChatChosenTmlBidAvailableQuery} from '~/entities/order'
import {useAskingAgain} from '~/libs/chat-widget'

/** A specialist whom the client has chosen may bid from the chat, and pays a commission only for work that is done. */
export function useChatChosenTmlBidForm(orderId = '', mayBeChosen: boolean) {
  const dispatch = useAppDispatch()
  const prepId = useAtomValue(profileIdAtom)
  const order = useAppSelector(createOrderSelector(orderId))
  const [orderAtStart] = useState(order)
  const enabled = Boolean(prepId && orderId)
  // The order's card may have asked a moment before the choice. While it still waits, the chat would share its answer.
  useLayoutEffect(() => {
    const queryKey = useChatChosenTmlBidAvailableQuery.getKey({prepId, orderId})
    void queryCache.cancelQueries({queryKey})
  }, [prepId, orderId])
  const options = {enabled, refetchOnMount: 'always'} as const
  const availability = useChatChosenTmlBidAvailableQuery({prepId, orderId}, options)

  // No answer is no "no": the chat may be waiting for the bid.
  const isUnanswered = enabled && !(availability.isSuccess && availability.isFetchedAfterMount)
  const hasFailed = isUnanswered && availability.errorUpdateCount > 0
  useAskingAgain(hasFailed, () => availability.refetch({cancelRefetch: false}))

  const isOffered = enabled && availability.data?.chatChosenTmlBidAvailable === true
  const tmlForm = isOffered
    ? order?.full_view?.tariffs_block?.tariffs?.find(({type}) => type === BidType.TML)
    : undefined

  // It may have been loaded before the client's choice, and then has no such tariff.
  const isOld = order === orderAtStart && !tmlForm && !order?.full_view?.last_zayavka
  const lacksOrder = isOffered && (!order || isOld)
  useEffect(() => {
    if (lacksOrder) void dispatch(getOrder({orderId, showLoadingState: true}))
  }, [dispatch, lacksOrder, orderId])

  const refetch = usePersistCallback(async () => {
    await dispatch(getOrder({orderId, showLoadingState: true}))
    await availability.refetch()
  })

  return {tmlForm, isLoading: (isUnanswered && mayBeChosen) || lacksOrder, refetch}
}
