import type {RootState} from '@vandro/ke-common/store/types'
import {ALL_FILTER, MESSENGER_REL_TYPE_ORDER, type RelType} from '../constants'

export const getMessengersData = (state: RootState, relType: RelType) => state.messengersByRelType[relType]

export const getMessenger = (state: RootState, relType: RelType, key: string) =>
  getMessengersData(state, relType)?.messengersMap[key]

/** Of all order chats together. */
export const getUnreadMessagesCount = (state: RootState) => state.filtersMap[ALL_FILTER]?.badge ?? 0

/** Nothing for a chat that isn't loaded. */
export const getChatType = (orderId: number | string, chatId: number | string, getState: () => RootState) =>
  getMessenger(getState(), MESSENGER_REL_TYPE_ORDER, String(orderId))?.chatsMap[chatId]?.type
