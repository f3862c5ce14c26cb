import {lazyAccountAtom, watchAccount} from '@vandro/ke-common/account/accountState'
import {showRetryAlert} from '@vandro/ke-common/store/showRetryAlert'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {logger} from '@vandro/ke-logger'
import {rkeNavigation} from '@vandro/rke-navigation/rkeNavigation'
import {getDefaultStore} from 'jotai'
import {afterInteractions} from '../afterInteractions'
import {getAllUnreadMessagesToRead, getChatByIdFromMessenger} from '../chatSelectors'
import type {RelType} from '../constants'
import {loadUnderNews} from '../news'
import {
  clearMessengersChatsMessages,
  gotMessengers,
  gotMessengersMessages,
  setCurrentMessengerExtId,
} from '../store/actions'
import {messengerIsLoaded, messengerIsLoading, setCurrentChatId} from '../store/messengerActions'
import {getMessenger, getMessengersData} from '../store/selectors'
import {messageShown} from './messageShown'
import {getMessengerChatMessages, getOrderMessengerChats, NoRecordError} from './requests'

/** The messengers that are being loaded. */
const underWayAtom = lazyAccountAtom(() => new Set<string>())

interface Enrichment {
  /** Without one, the messenger's first chat is taken. */
  chatId?: string | null
  showLoading?: boolean
  /** With it, a failure offers a retry on the screen that has asked for the chat, and this is the other choice. */
  onGiveUp?(): void
  /** With it, an order that has no chats is no failure, and this is called. */
  onNoChats?(): void
  /** Tells the server that the current chat's unread messages were seen. */
  readAll?: boolean
}

/**
 * Loads what is still missing of a messenger's chats and of one chat's first page, and makes both current. Does nothing
 * for a messenger that the store lacks or that is being loaded. Never fails.
 */
export const loadEnrichedMessenger =
  (relType: RelType, relValue: string, enrichment: Enrichment): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const {chatId = null, showLoading = false, onGiveUp, onNoChats, readAll} = enrichment
    const isSameAccount = watchAccount()
    const fromChat = rkeNavigation.fromHere()
    const underWay = getDefaultStore().get(underWayAtom)
    const key = relType + relValue
    const messenger = getMessenger(getState(), relType, relValue)
    if (!messenger || underWay.has(key)) return

    const hasChats = () => Boolean(getMessenger(getState(), relType, relValue)?.chatsList.length)
    function allowNoChats(error: unknown) {
      if (onNoChats && error instanceof NoRecordError && !hasChats()) return undefined
      throw error
    }

    underWay.add(key)
    if (showLoading) dispatch(messengerIsLoading(relType, relValue))
    try {
      const hasPage = getChatByIdFromMessenger(chatId, messenger)?.initMessagesLoadedTs
      const {answer, repeatNews} = await loadUnderNews(() =>
        Promise.all([
          messenger.isInited ? undefined : getOrderMessengerChats(relType, relValue).catch(allowNoChats),
          hasPage ? undefined : getMessengerChatMessages(relType, relValue, chatId).catch(allowNoChats),
        ]),
      )
      const [node, page] = answer

      const messagePagesAvailability = {hasPrev: true, hasNext: true}
      if (node) dispatch(gotMessengers(relType, [{node}], {initial: true, messagePagesAvailability}))
      dispatch(setCurrentMessengerExtId(relType, relValue))

      let currentChatId = chatId
      if (page?.chat && page.messages) {
        currentChatId ??= page.chat._id
        const messages = [{messengerExtId: relValue, chatsMessages: [page]}]
        dispatch(gotMessengersMessages(relType, messages, {checkGotPrev: true, checkGotNext: true}))
      }
      if (currentChatId) dispatch(setCurrentChatId(relType, relValue, currentChatId, Date.now()))
      repeatNews()
      if (!hasChats()) onNoChats?.()
      if (readAll) afterInteractions(() => dispatch(readAllUnreads(relType, relValue)))
    } catch (error) {
      if (!isSameAccount()) return
      logger.warn(
        {msgData: {error, showLoading, askRetry: Boolean(onGiveUp), relType, relValue, chatId}},
        'Error loadEnrichedMessenger',
      )
      const onPressRetry = () => void dispatch(loadEnrichedMessenger(relType, relValue, enrichment))
      if (onGiveUp)
        fromChat.show(() => dispatch(showRetryAlert({error, onPressRetry, onPressCancel: onGiveUp})))
    } finally {
      if (showLoading && isSameAccount()) dispatch(messengerIsLoaded(relType, relValue))
      underWay.delete(key)
    }
  }

const readAllUnreads =
  (relType: RelType, relValue: string): AppThunk =>
  (dispatch, getState) => {
    const messenger = getMessenger(getState(), relType, relValue)
    // No chat has been on the screen: the loaded page is that of the first one, which nobody has seen.
    if (!messenger?.currentTab.id) return
    const ids = getAllUnreadMessagesToRead(messenger).map(({_id}) => Number(_id))
    if (ids.length > 0) dispatch(messageShown(relType, ids))
  }

/** After a lost connection: all is loaded again when it is next opened, but for the current chat, which catches up. */
export const resetAllInitLoaded =
  (relType: RelType): AppThunk =>
  (dispatch, getState) => {
    const data = getMessengersData(getState(), relType)
    const inited = Object.entries(data?.messengersMap ?? {}).filter(([, {isInited}]) => isInited)

    const groups = inited.map(([relValue, {chatsMap, currentChatId}]) => {
      const isCurrent = relValue === data?.currentMessengerId
      const loaded = Object.keys(chatsMap).filter(id => chatsMap[id]?.initMessagesLoadedTs)
      return {
        relValue,
        chats: loaded.filter(id => !isCurrent || id !== currentChatId),
        resetIsInited: !isCurrent,
      }
    })
    if (groups.length > 0) dispatch(clearMessengersChatsMessages(relType, groups))
  }
