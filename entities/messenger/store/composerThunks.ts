// No screen reaches this: a chat's composer is that of `libs/chat-widget`.
import type {AppThunk} from '@vandro/ke-common/store/types'
import type {RelType} from '../constants'
import {isWritingAction, myMessageChange} from './messengerActions'
import {getMessenger} from './selectors'

const WRITING_DELAY_MS = 500

/** Puts a held message into the store's composer. */
export const editMessage =
  (relType: RelType, relValue: string, chatId: string, messageId: string): AppThunk =>
  (dispatch, getState) => {
    const message = getMessenger(getState(), relType, relValue)?.chatsMap[chatId]?.messagesMap[messageId]
    if (!message || message.isDeleted) return
    const text = 'caption' in message ? message.caption : message.text
    dispatch(myMessageChange(relType, relValue, chatId, text ?? '', messageId))
  }

const timerByUser = new Map<string, ReturnType<typeof setTimeout>>()

/** Of one user's changes that follow each other closely, only the last reaches the store. */
export const isWritingChanged =
  (...change: Parameters<typeof isWritingAction>): AppThunk =>
  dispatch => {
    const action = isWritingAction(...change)
    const {extUserId} = action.payload
    clearTimeout(timerByUser.get(extUserId))
    const timer = setTimeout(() => {
      timerByUser.delete(extUserId)
      dispatch(action)
    }, WRITING_DELAY_MS)
    timerByUser.set(extUserId, timer)
  }
