/*
 * Empties the chats beyond the five opened last, each time a chat is opened with a load time.
 * Chats from all inited messengers of one `relType` compete for the five places.
 */
import {afterReducers} from '@vandro/ke-common/store/afterReducers'
import groupBy from 'lodash/groupBy'
import type {MessengersData} from '~/entities/messenger'
import {clearMessengersChatsMessages, getMessengersData, setCurrentChatId} from '~/entities/messenger'

const KEPT_CHATS = 5

/** Only the chats that were opened last keep their messages in memory. */
export const messagesClean = afterReducers((action, {getState, dispatch}) => {
  // The clearing action dispatched below passes through here too and stops at this line, so there
  // is no loop.
  if (!setCurrentChatId.match(action) || !action.payload.loadedTs) return
  const {relType} = action.payload
  const data = getMessengersData(getState(), relType)
  const stale = data ? loadedChatsNewestFirst(data).slice(KEPT_CHATS) : []
  if (stale.length === 0) return

  // Stale chats 8 and 9 of messenger 2 become one group, `relValue` 2 with chats 8 and 9.
  const groups = Object.entries(groupBy(stale, 'key')).map(([relValue, chats]) => ({
    relValue,
    chats: chats.map(({chatId}) => chatId),
    resetIsInited: false,
  }))
  dispatch(clearMessengersChatsMessages(relType, groups))
})

/**
 * A chat without a load time is left out, so one already emptied takes no place.
 */
const loadedChatsNewestFirst = ({messengersMap}: MessengersData) =>
  Object.entries(messengersMap)
    .filter(([, messenger]) => messenger.isInited)
    .flatMap(([key, {chatsMap}]) =>
      Object.entries(chatsMap).flatMap(([chatId, {initMessagesLoadedTs: loadedTs}]) =>
        loadedTs ? {key, chatId, loadedTs} : [],
      ),
    )
    .sort((a, b) => b.loadedTs - a.loadedTs)
