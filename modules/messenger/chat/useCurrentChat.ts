import {useFocusEffect} from '@react-navigation/native'
import {usePersistCallback} from '@vandro/hooks'
import {useAppDispatch, useAppSelector} from '@vandro/ke-common/store/hooks'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {useGoBackIfCurrent} from '@vandro/rke-navigation'
import {useCallback, useState} from 'react'
import {
  getMessenger,
  gotNewRelValue,
  loadEnrichedMessenger,
  MESSENGER_REL_TYPE_ORDER as ORDER,
  showTab,
} from '~/entities/messenger'
import {useAskingAgain} from '~/libs/chat-widget'

/** The store holds only the listed messengers, and a push or a link may name any other. */
const ensureRecord =
  (orderId: string): AppThunk =>
  (dispatch, getState) => {
    if (!getMessenger(getState(), ORDER, orderId)) dispatch(gotNewRelValue(ORDER, orderId))
  }

/** While the screen is in front, its chat is the store's current one; each time it comes there, the chat is loaded. */
export function useCurrentChat(
  orderId: string,
  chatId: string | null,
  showLoading: boolean,
  onNoChats: () => void,
) {
  const dispatch = useAppDispatch()

  useFocusEffect(
    useCallback(() => {
      dispatch(ensureRecord(orderId))
      dispatch(showTab(ORDER, orderId, 'CHAT', chatId))
    }, [dispatch, orderId, chatId]),
  )

  const goBack = useGoBackIfCurrent()
  const [hasGivenUp, setHasGivenUp] = useState(false)
  const onGiveUp = usePersistCallback(() => (chatId ? setHasGivenUp(true) : goBack()))
  // The messages come by themselves, and so must the client's name.
  const isInited = useAppSelector(state => getMessenger(state, ORDER, orderId)?.isInited)
  useAskingAgain(hasGivenUp && !isInited, () => dispatch(loadEnrichedMessenger(ORDER, orderId, {chatId})))

  const enrich = usePersistCallback((relValue: string) =>
    dispatch(loadEnrichedMessenger(ORDER, relValue, {chatId, showLoading, onGiveUp, onNoChats})),
  )
  useFocusEffect(useCallback(() => void enrich(orderId), [enrich, orderId]))
}
