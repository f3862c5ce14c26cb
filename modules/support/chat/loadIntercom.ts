/*
 * Brings the support messenger, its chat and its messages into the store, and turns a failure into
 * an alert with a retry. An atom marks the load under way and holds whoever asked last: a later
 * call replaces the asker and returns, and the first run finishes for both. The outer thunk finds
 * the rel value, hands it to the chat load, and checks that the account is still current before it
 * alerts or clears the mark.
 */
import {accountAtom, watchAccount} from '@vandro/ke-common/account/accountState'
import {loadPatiently} from '@vandro/ke-common/loading/queryCache'
import {showRetryAlert} from '@vandro/ke-common/store/showRetryAlert'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {logger} from '@vandro/ke-logger'
import {meansLogOut} from '@vandro/network/gql/meansLogOut'
import {type FromHere, rkeNavigation} from '@vandro/rke-navigation/rkeNavigation'
import {noop} from '@vandro/utils'
import {getDefaultStore} from 'jotai'
import {
  getIntercomMessengerChats,
  getMessenger,
  getMessengerChatMessages,
  gotChats,
  gotMessages,
  loadUnderNews,
  messengerIsLoaded,
  messengerIsLoading,
  MESSENGER_REL_TYPE_INTERCOM as relType,
  setCurrentChatId,
  setCurrentMessengerExtId,
} from '~/entities/messenger'
import {getSupportChatRelValue, initSupportChat} from './supportContainer'

/** The load under way. A screen that opens meanwhile takes it over, so that a failure is told there. */
const loadAtom = accountAtom<{onGiveUp(): void; fromChat: FromHere} | null>(null)

/** Loads what the store lacks of the support chat. After a failure it offers a retry, or `onGiveUp`. */
export const loadIntercom =
  (onGiveUp: () => void): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const atoms = getDefaultStore()
    // Read before the asker is stored, because after that the atom is filled in either case.
    const isUnderWay = atoms.get(loadAtom) !== null
    const asker = {onGiveUp, fromChat: rkeNavigation.fromHere()}
    atoms.set(loadAtom, asker)
    if (isUnderWay) return
    const account = watchAccount()
    let relValue = getSupportChatRelValue(getState())
    try {
      // If this throws, relValue stays undefined, which is how the catch tells a failed init from
      // a failed chat load.
      relValue ??= await loadPatiently(() => dispatch(initSupportChat(account)))
      if (account.isCurrent()) await dispatch(loadChat(relValue))
    } catch (error) {
      if (relValue) logger.warn({msgData: {error, relType, relValue}}, 'Error loadIntercom')
      else logger.error({error}, 'Init support chat error')
      // A refusal on the socket logs nobody out by itself. Once a log-out is due, the alert stays away.
      if (account.isCurrent()) await meansLogOut(error).catch(noop)
      // Asked once more, since the account can change while the log-out check is awaited.
      if (!account.isCurrent()) return
      // Read again and not taken from the start of the run, since the asker may have been replaced
      // during the load.
      const {onGiveUp: onPressCancel, fromChat} = atoms.get(loadAtom) ?? asker
      const onPressRetry = () => void dispatch(loadIntercom(onPressCancel))
      fromChat.show(() => dispatch(showRetryAlert({error, onPressRetry, onPressCancel})))
    }
    if (!account.isCurrent()) return
    // Done after a failure too, or the messenger would stay marked as loading.
    if (relValue) dispatch(messengerIsLoaded(relType, relValue))
    // A mark left behind would make each retry look like a second call during a load and return at
    // once.
    atoms.set(loadAtom, null)
  }

const loadChat =
  (relValue: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const messenger = getMessenger(getState(), relType, relValue)
    if (!messenger) return
    dispatch(messengerIsLoading(relType, relValue))
    const [chat] = Object.values(messenger.chatsMap)
    // Asks only for what is lacking. With an inited messenger whose first chat has its messages,
    // both entries are undefined and no request is made.
    const {answer, repeatNews} = await loadUnderNews(() =>
      Promise.all([
        messenger.isInited ? undefined : getIntercomMessengerChats(relType, relValue),
        chat?.initMessagesLoadedTs ? undefined : getMessengerChatMessages(relType, relValue, null),
      ]),
    )
    const [node, page] = answer
    if (node?.chats?.length)
      dispatch(gotChats(relType, relValue, node.chats, null, {hasNext: true, hasPrev: true}, true))
    dispatch(setCurrentMessengerExtId(relType, relValue))
    if (page?.chat && page.messages)
      dispatch(gotMessages(relType, relValue, [page], {checkGotPrev: true, checkGotNext: true}))
    // The chat the store already had goes before the one that came with the messages.
    const chatId = chat?._id ?? page?.chat?._id
    if (chatId) dispatch(setCurrentChatId(relType, relValue, chatId, Date.now()))
    // Comes last, so that what it repeats is applied over the loaded chats and messages.
    repeatNews()
  }
