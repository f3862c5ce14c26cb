import {createAction} from '@reduxjs/toolkit'
import type {RelType} from '../constants'
import type {FilterCounts, MeInfo} from '../types'

export const GOT_MESSENGERS = 'GOT_MESSENGERS'
export const NEW_MESSENGERS_MESSAGES = 'NEW_MESSENGERS_MESSAGES'
export const GOT_CHATS = 'GOT_CHATS'
export const NEW_MESSAGES = 'NEW_MESSAGES'

export const gotMeInfo = createAction<MeInfo>('GOT_ME_INFO')
export const isRtpMeLoading = createAction<boolean>('IS_RTP_ME_LOADING')

export const setFilterSelection = createAction<string>('SELECT_MESSENGER_FILTER')
export const setFiltersCounts = createAction<FilterCounts>('SET_MESSENGER_FILTER_COUNTS')

export const updateNotShownCount = createAction(
  'UPDATE_NOT_SHOWN_COUNT',
  (
    relType: RelType,
    relValue: string,
    chatId: string,
    unreadMessageCount: number,
    notShownCountByRkeFilterId?: FilterCounts,
  ) => ({payload: {relType, relValue, chatId, unreadMessageCount, notShownCountByRkeFilterId}}),
)

export const renewMessengersList = createAction(
  'RENEW_MESSENGERS_ORDER',
  (relType: RelType, newMessengersList: string[]) => ({payload: {relType, newMessengersList}}),
)

/** `loadedTs` is given when the chat's first page of messages has just been loaded. */
export const setCurrentChatId = createAction(
  'SET_CURRENT_CHAT_ID',
  (relType: RelType, relValue: string, chatId: string, loadedTs: number | null = null) => ({
    payload: {relType, relValue, chatId, loadedTs},
  }),
)

export interface ChatsToClear {
  relValue: string
  chats: string[]
  resetIsInited: boolean
}

export const clearMessengersChatsMessages = createAction(
  'CLEAR_MESSENGERS_CHATS_MESSAGES',
  (relType: RelType, messengers: ChatsToClear[]) => ({payload: {relType, messengers}}),
)
