/*
 * Turns four kinds of unasked socket messages into store actions. Registration happens once, from
 * `startRtp`, and the handlers then take events through socket closings and reopenings. Notify,
 * removal and read events are first checked for the ids they need and dropped if those are
 * missing. What passes is dispatched inside an `applyNews` callback, and state that a handler
 * needs is read in there too, so it is the state at the time of applying.
 */
import type {AppDispatch, RootState} from '@vandro/ke-common/store/types'
import {rtp} from '@vandro/network/rtp/rtp'
import {MESSENGER_REL_TYPE, type RelType} from '../constants'
import {applyNews} from '../news'
import {setSupportChatUnreadCount, updateNotShownCount} from '../store/actions'
import {messageIsDeleted, messagesWasRead, type ReadEvent, userStatusChanged} from '../store/messengerActions'
import {getMessengersData} from '../store/selectors'
import type {ChatUserStatus, FilterCounts} from '../types'
import * as types from './messageTypes'

interface AboutChat {
  messengerType: RelType
  messengerExtId?: string | number
  containerId: string
}

interface Notify extends AboutChat {
  notShownCount: number
  notifyByMessengerType?: {
    ORDER?: {notShownCountByRkeFilterId?: FilterCounts}
    INTERCOM?: {totalNotShownMessages?: number | null}
  }
}

const REL_TYPES = Object.values(MESSENGER_REL_TYPE)

/** What the socket tells without being asked: unread counts, who is online, removed and read messages. */
export function initChatMessageHandlers(dispatch: AppDispatch, getState: () => RootState) {
  function onNotify({
    messengerType,
    messengerExtId,
    containerId,
    notShownCount,
    notifyByMessengerType,
  }: Notify) {
    // An unlisted type drops the whole event, the counts by filter and the support total included.
    if (!REL_TYPES.includes(messengerType)) return
    // These counts travel with `updateNotShownCount`, so a notify without `messengerExtId` leaves
    // the filter badges alone, while its support total is still applied.
    const byFilter = notifyByMessengerType?.ORDER?.notShownCountByRkeFilterId
    const supportTotal = notifyByMessengerType?.INTERCOM?.totalNotShownMessages
    applyNews(() => {
      if (messengerExtId) {
        dispatch(
          updateNotShownCount(messengerType, String(messengerExtId), containerId, notShownCount, byFilter),
        )
      }
      // The type check lets 0 through, which a truthiness check would swallow, leaving the old
      // count standing after the last message is read. Null or a missing total changes nothing.
      if (typeof supportTotal === 'number') dispatch(setSupportChatUnreadCount(supportTotal))
    })
  }

  function onUserStatus(user: ChatUserStatus & {extUserId: string}) {
    applyNews(() => {
      for (const relType of REL_TYPES) {
        const data = getMessengersData(getState(), relType)
        // Also an open chat that the list's filter leaves out.
        for (const [key, messenger] of Object.entries(data?.messengersMap ?? {}))
          if (messenger.chatUsersStatusesMap[user.extUserId]) dispatch(userStatusChanged(relType, key, user))
      }
    })
  }

  function onRemoved(event: AboutChat & {id?: string; isHiddenDeleted?: boolean}) {
    const {messengerType, messengerExtId, containerId, id, isHiddenDeleted} = event
    // Both are optional in the payload, and without either there is no message to point at.
    if (!id || !messengerExtId) return
    applyNews(() =>
      dispatch(messageIsDeleted(messengerType, String(messengerExtId), containerId, id, isHiddenDeleted)),
    )
  }

  function onRead(event: AboutChat & ReadEvent) {
    const {messengerType, messengerExtId, shownMessages} = event
    if (!messengerType || !messengerExtId || !shownMessages?.length) return
    applyNews(() => dispatch(messagesWasRead(messengerType, String(messengerExtId), event)))
  }

  // Calling this function a second time would add a second set of handlers. `startRtpMessengers`
  // prevents that with its `isStarted` flag.
  rtp
    .on(types.MSG_TYPE_MSG_MESSENGER_NOTIFY, onNotify)
    .on(types.MSG_TYPE_USER_STATUS_CHANGED, onUserStatus)
    .on(types.MSG_TYPE_MSG_CHAT_REMOVED, onRemoved)
    .on(types.MSG_TYPE_MSG_CHAT_WAS_READ, onRead)
}
