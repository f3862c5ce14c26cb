/*
 * Keeps the unread count of the support chat and turns it into badge text. Each action's payload
 * replaces the count, with no adding up, and the selector formats it on reading.
 */
import {createReducer} from '@reduxjs/toolkit'
import type {RootState} from '@vandro/ke-common/store/types'
import {convertNumberBadgeCountToText} from '@vandro/utils'
import {setSupportChatUnreadCount} from '~/entities/messenger'

/**
 * The selector reads `state.supportChat`, so the store has to mount the reducer under this very
 * key.
 */
declare module '@vandro/ke-common/store/types' {
  interface RootState {
    supportChat: {unreadCount: number}
  }
}

export const supportChat = createReducer({unreadCount: 0}, on =>
  on.addCase(setSupportChatUnreadCount, (state, {payload}) => {
    state.unreadCount = payload
  }),
)

export const getSupportChatUnreadBadge = (state: RootState) =>
  convertNumberBadgeCountToText(state.supportChat.unreadCount)
