/*
 * Recomputes the icon's number from the state whenever an action that can change it has passed.
 * The sum is taken afresh, not adjusted, so a missed or repeated action leaves no lasting error.
 */
import {isAnyOf} from '@reduxjs/toolkit'
import {afterReducers} from '@vandro/ke-common/store/afterReducers'
import {logOutReact} from '@vandro/ke-common/store/appActions'
import {DomainEnum, logger} from '@vandro/ke-logger'
import {
  getUnreadMessagesCount,
  setFiltersCounts,
  setSupportChatUnreadCount,
  updateNotShownCount,
} from '~/entities/messenger'
import {pushes} from '~/platform/pushes'

/**
 * An action that changes either count must be listed here, or the icon keeps its old number.
 */
const changesCounts = isAnyOf(updateNotShownCount, setFiltersCounts, setSupportChatUnreadCount, logOutReact)

/** Keeps the number of unread messages on the app's icon. */
export const badge = afterReducers((action, {getState}) => {
  if (!changesCounts(action)) return
  const state = getState()
  pushes
    .setBadge(getUnreadMessagesCount(state) + state.supportChat.unreadCount)
    .catch(error =>
      logger.warn({msgData: {error}, tags: [DomainEnum.KE_CORE]}, 'Не удалось поменять badge для иконки'),
    )
})
