import {usePersistCallback} from '@vandro/hooks'
import {useAppDispatch, useAppSelector} from '@vandro/ke-common/store/hooks'
import {useAtomValue} from 'jotai'
import {useEffect} from 'react'
import {profileIdAtom} from '~/entities/ke-profile-entity'
import {BidType, createOrderSelector, getOrder, useChatChosenTmlBidAvailableQuery} from '~/entities/order'

/** A specialist whom the client has chosen may bid from the chat, and pays a commission only for work that is done. */
export function useChatChosenTmlBidForm(orderId = '') {
  const dispatch = useAppDispatch()
  const prepId = useAtomValue(profileIdAtom)
  const order = useAppSelector(createOrderSelector(orderId))
  const enabled = Boolean(prepId && orderId)
  const availability = useChatChosenTmlBidAvailableQuery({prepId, orderId}, {enabled})

  const isOffered = enabled && availability.data?.chatChosenTmlBidAvailable === true
  const lacksOrder = isOffered && !order
  useEffect(() => {
    if (lacksOrder) void dispatch(getOrder({orderId, showLoadingState: true}))
  }, [dispatch, lacksOrder, orderId])

  const refetch = usePersistCallback(async () => {
    await dispatch(getOrder({orderId, showLoadingState: true}))
    await availability.refetch()
  })

  const tmlForm = isOffered
    ? order?.full_view?.tariffs_block?.tariffs?.find(({type}) => type === BidType.TML)
    : undefined
  return {tmlForm, isLoading: availability.isLoading || lacksOrder, refetch}
}
