import {lazyAccountAtom, watchAccount} from '@vandro/ke-common/account/accountState'
import {showRetryAlert} from '@vandro/ke-common/store/showRetryAlert'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {logger} from '@vandro/ke-logger'
import {type FromHere, rkeNavigation} from '@vandro/rke-navigation/rkeNavigation'
import {getDefaultStore} from 'jotai'
import {createTurns} from '~/platform/turns'
import {getChatByIdFromMessenger} from '../chatSelectors'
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
import {getMessengerChatMessages, getOrderMessengerChats, NoRecordError} from './requests'

/** One load of a messenger at a time: the next one finds what it has brought, or tells its own screen of the failure. */
const turnsAtom = lazyAccountAtom(() => ({inTurn: createTurns()}))

interface Enrichment {
  /** Without one, the messenger's first chat is taken. */
  chatId?: string | null
  showLoading?: boolean
  /** With it, a failure offers a retry on the screen that has asked for the chat, and this is the other choice. */
  onGiveUp?(): void
  /** With it, an order that has no chats is no failure, and this is called. */
  onNoChats?(): void
}

/**
 * Loads what is still missing of a messenger's chats and of one chat's first page, and makes both current. Does nothing
 * for a messenger that the store lacks. Never fails.
 */
export const loadEnrichedMessenger =
  (relType: RelType, relValue: string, enrichment: Enrichment): AppThunk<Promise<void>> =>
  dispatch => {
    const fromChat = rkeNavigation.fromHere()
    const {inTurn} = getDefaultStore().get(turnsAtom)
    return inTurn(() => dispatch(load(relType, relValue, enrichment, fromChat)), relType + relValue)
  }

const load =
  (relType: RelType, relValue: string, enrichment: Enrichment, fromChat: FromHere): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const {chatId = null, showLoading = false, onGiveUp, onNoChats} = enrichment
    const account = watchAccount()
    const messenger = getMessenger(getState(), relType, relValue)
    if (!messenger) return

    const hasChats = () => Boolean(getMessenger(getState(), relType, relValue)?.chatsList.length)
    function allowNoChats(error: unknown) {
      if (onNoChats && error instanceof NoRecordError && !hasChats()) return undefined
      throw error
    }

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
    } catch (error) {
      if (!account.isCurrent()) return
      logger.warn(
        {msgData: {error, showLoading, askRetry: Boolean(onGiveUp), relType, relValue, chatId}},
        'Error loadEnrichedMessenger',
      )
      const onPressRetry = () => void dispatch(loadEnrichedMessenger(relType, relValue, enrichment))
      if (onGiveUp)
        fromChat.show(() => {
          const isAsked = dispatch(showRetryAlert({error, onPressRetry, onPressCancel: onGiveUp}))
          // Nothing would ever take the place of the loader.
          if (!isAsked) onGiveUp()
        })
    } finally {
      if (showLoading && account.isCurrent()) dispatch(messengerIsLoaded(relType, relValue))
    }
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
