export {AVATAR_GRADIENT_MAP, AvatarColor, generateAvatarColor, generateAvatarGradient} from './avatarColors'
export * from './chatSelectors'
export * from './chatTypes'
export * from './constants'
export {getReSortedList} from './getReSortedList'
export {formatOnlineData, formatOnlineTimestamp, onlineStatusToBoolean} from './onlineStatus'
export {parseActionParams} from './parseActionParams'
export {startRtp} from './startRtp'
export {
  clearMessengersChatsMessages,
  gotMeInfo,
  gotMessengers,
  gotMessengersMessages,
  gotMessengersOrders,
  joinIsLoading,
  renewMessengersList,
  setCurrentMessengerExtId,
  setFilterSelection,
  setFiltersCounts,
  setSupportChatUnreadCount,
  updateNotShownCount,
} from './store/actions'
export {filtersList, filtersMap} from './store/filters'
export {isRtpMeLoading, me} from './store/me'
export {emptyMessenger} from './store/messenger'
export {
  chatsStatusesChanged,
  gotChats,
  gotMessages,
  gotNewRelValue,
  messengerIsLoaded,
  messengerIsLoading,
  renewChatData,
  setCurrentChatId,
  setOrder,
  showTab,
} from './store/messengerActions'
export {emptyMessengersData, messengersByRelType} from './store/messengersByRelType'
export * from './store/selectors'
export type * from './types'
