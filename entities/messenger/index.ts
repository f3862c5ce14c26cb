export {AVATAR_GRADIENT_MAP, AvatarColor, generateAvatarColor, generateAvatarGradient} from './avatarColors'
export * from './chatSelectors'
export * from './chatTypes'
export * from './constants'
export * from './documents/documents'
export {getReSortedList} from './getReSortedList'
export {closedMessengerBannersAtom, hideMessengerBanner, type MessengerBannerType} from './hiddenBanners'
export {joinNk} from './joinNk'
export {loadEnrichedMessenger, resetAllInitLoaded} from './loading/loadEnrichedMessenger'
export {applyMessengersFilter, loadMessengersCounts, loadMoreMessengers} from './loading/loadMessengersList'
export {
  getIntercomMessengerChats,
  getMessengerChatMessages,
  sendChatAction,
  sendObmenKont,
} from './loading/requests'
export {applyNews, loadUnderNews} from './news'
export {formatOnlineData, formatOnlineTimestamp, onlineStatusToBoolean} from './onlineStatus'
export {parseActionParams} from './parseActionParams'
export {createSubscriber} from './socket/createSubscriber'
export {hurryMessengers, initMessengers, lookWithoutSocket} from './socket/initMessengers'
export {getCurrentChatsListVariable} from './socket/subscriptions'
export {startRtp} from './startRtp'
export {
  clearMessengersChatsMessages,
  gotMeInfo,
  gotMessengers,
  gotMessengersMessages,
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
