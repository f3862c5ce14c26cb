export {isChatTypeOrderSupportChat} from './chatTypes'
export type {RelType} from './constants'
export {getReSortedList} from './getReSortedList'
export {startRtp} from './startRtp'
export {
  clearMessengersChatsMessages,
  GOT_CHATS,
  GOT_MESSENGERS,
  gotMeInfo,
  NEW_MESSAGES,
  NEW_MESSENGERS_MESSAGES,
  renewMessengersList,
  setCurrentChatId,
  setFilterSelection,
  setFiltersCounts,
  updateNotShownCount,
} from './store/actions'
export {filtersList, filtersMap} from './store/filters'
export {isRtpMeLoading, me} from './store/me'
export {emptyMessenger} from './store/messenger'
export {messengersByRelType} from './store/messengersByRelType'
export {getChatType, getMessengersData, getUnreadMessagesCount} from './store/selectors'
export type {Messenger, MessengerChat, MessengersData} from './types'
