import {createReducer} from '@reduxjs/toolkit'
import type {RelType} from '../constants'
import type {Messenger, MessengersData} from '../types'
import {clearMessengersChatsMessages, renewMessengersList, setCurrentChatId} from './actions'
import {clearChatsMessages, emptyMessenger, makeChatCurrent} from './messenger'

type MessengersByRelType = Partial<Record<RelType, MessengersData>>

declare module '@vandro/ke-common/store/types' {
  interface RootState {
    messengersByRelType: MessengersByRelType
  }
}

export const messengersByRelType = createReducer<MessengersByRelType>({}, on =>
  on
    .addCase(renewMessengersList, (state, {payload}) => {
      dataOf(state, payload.relType).messengersList = [...payload.newMessengersList]
    })
    .addCase(setCurrentChatId, (state, {payload: {relType, relValue, chatId, loadedTs}}) =>
      makeChatCurrent(messengerOf(state, relType, relValue), chatId, loadedTs),
    )
    .addCase(clearMessengersChatsMessages, (state, {payload: {relType, messengers}}) => {
      for (const group of messengers) clearChatsMessages(messengerOf(state, relType, group.relValue), group)
    }),
)

// A relation type and a messenger exist from the first action that names them.
function dataOf(state: MessengersByRelType, relType: RelType): MessengersData {
  state[relType] ??= {messengersList: [], messengersMap: {}}
  return state[relType]
}

function messengerOf(state: MessengersByRelType, relType: RelType, key: string): Messenger {
  const {messengersMap} = dataOf(state, relType)
  messengersMap[key] ??= emptyMessenger()
  return messengersMap[key]
}
