import {MyOrdersAnalytics} from '@vandro/analytics/features/MyOrdersAnalytics'
import {usePersistCallback} from '@vandro/hooks'
import {getCurrentScreen} from '@vandro/ke-common/store/appSlice'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import type {AppThunk} from '@vandro/ke-common/store/types'
import pull from 'lodash/pull'
import {useLayoutEffect} from 'react'
import {
  getSelectedFilterId,
  MESSAGE_TYPES,
  MESSENGER_REL_TYPE_ORDER,
  type RelType,
} from '~/entities/messenger'
import {CHAT_EVENTS, type ChatEvent, type ChatEventListener, eventReporter} from '~/libs/chat-widget-core'
import {detailsOf} from './eventDetails'
import {loggerListener} from './loggerListener'
import {errorListener, succeededMessageActionsListener} from './toastListeners'

interface ShownChat {
  relType: RelType
  relValue: string
  hasBid: boolean
  onPhoneCallAttempt?(): void
}

/** The engine tells every listener of every chat's events, and one chat may lie over another. */
const mountedChats: object[] = []

const CHANGE_FAILURES: unknown[] = [
  CHAT_EVENTS.SEND_MESSAGE_ERROR,
  CHAT_EVENTS.EDIT_MESSAGE_ERROR,
  CHAT_EVENTS.DELETE_MESSAGE_ERROR,
]

/** Once no chat is open, only this tells the specialist that the client never got what was written. */
function tellOfLeftChats(event: ChatEvent) {
  const isLogOut = event.error?.type === 'LoggedOutError'
  if (mountedChats.length > 0 || isLogOut || !CHANGE_FAILURES.includes(event.type)) return
  loggerListener(event)
  errorListener(event)
}

/** Carries the widget's events to the analytics, the log and the toasts, while this is the uppermost chat. */
export function useChatListener(chat: ShownChat) {
  const dispatch = useAppDispatch()

  const listener: ChatEventListener = usePersistCallback((event: ChatEvent) => {
    if (mountedChats.at(-1) !== listener) return
    dispatch(reportSending(event, chat))
    loggerListener(event)
    errorListener(event)
    succeededMessageActionsListener(event)
    const isCall = detailsOf(event).msgData?.action?.type === 'call'
    if (isCall && event.type === CHAT_EVENTS.MESSAGE_ACTION_HANDLER_SUCCESS) chat.onPhoneCallAttempt?.()
  })

  useLayoutEffect(() => {
    // It counts once, and stays: what it tells of comes when the last chat has gone.
    eventReporter.addListeners([tellOfLeftChats])
    mountedChats.push(listener)
    return () => void pull(mountedChats, listener)
  }, [listener])

  return listener
}

const reportSending =
  (event: ChatEvent, {relType, relValue, hasBid}: ShownChat): AppThunk =>
  (_dispatch, getState) => {
    const common = {
      order_id: relType === MESSENGER_REL_TYPE_ORDER ? relValue : '',
      my_orders_tab_name: getSelectedFilterId(getState()) ?? '',
      current_page: getCurrentScreen(getState()) ?? '',
      is_chat_with_zayavka: hasBid,
    }
    if (event.type === CHAT_EVENTS.SEND_MESSAGE_SUCCESS) {
      const message = detailsOf(event).data?.sendMessage?.message
      const isPicture = message?.__typename === MESSAGE_TYPES.ImageMessage
      MyOrdersAnalytics.MessageSent({
        message_id: message?._id ?? '',
        ...common,
        ...(isPicture && {file_type: 'file|image'}),
      })
    } else if (event.type === CHAT_EVENTS.SEND_MESSAGE_ERROR) {
      MyOrdersAnalytics.MessageSendingError({error_message: event.error?.message ?? 'error', ...common})
    }
  }
