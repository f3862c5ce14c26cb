import {createAttempts, watchAccount} from '@vandro/ke-common/account/accountState'
import {ErrorTypeEnum, MESSENGERS_SCREEN_ID, setErrorState} from '@vandro/ke-common/loading/errorState'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {logger} from '@vandro/ke-logger'
import {GqlError} from '@vandro/network/gql/gqlErrors'
import {rtp} from '@vandro/network/rtp/rtp'
import {NAVIGATION} from '@vandro/rke-navigation/NAVIGATION'
import {rkeNavigation} from '@vandro/rke-navigation/rkeNavigation'
import {hasProp, sleep} from '@vandro/utils'
import once from 'lodash/once'
import {createPatience} from '~/platform/patience'
import {MESSENGER_REL_TYPE_ORDER as ORDER} from '../constants'
import {GQL_ME_INFO} from '../documents/documents'
import {loadEnrichedMessenger, resetAllInitLoaded} from '../loading/loadEnrichedMessenger'
import {loadMessengersCounts, loadMessengersList, showListFailure} from '../loading/loadMessengersList'
import {gotMeInfo, isMessengersLoading, isRtpMeLoading} from '../store/actions'
import {getOrderMessengersList, getSelectedFilterId} from '../store/selectors'
import {getCurrentChatsListVariable, subscribeToMessengers} from './subscriptions'

const ME_INFO_PAUSE_MS = 1000

const patience = createPatience()
/** For as long as somebody looks at the chats. */
export const hurryMessengers = patience.hurry
/** Each opening of the socket begins one, which may take minutes. */
const meLoads = createAttempts()

let messengersSubscribed = false

/** Once a run has got as far as the subscriptions, every later opening of the socket may have missed events. */
export const isReconnection = () => messengersSubscribed

/** Brings the order chats up to date and subscribes to their changes. Runs at each opening of the socket. Never fails. */
export const initMessengers =
  (isReconnect = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const account = watchAccount()
    const wasListEmpty = getOrderMessengersList(getState()).length === 0
    const wasMeEmpty = Object.keys(getState().me).length === 0

    function markLoading(isLoading: boolean) {
      if (wasListEmpty) dispatch(isMessengersLoading(ORDER, isLoading))
      if (wasMeEmpty) dispatch(isRtpMeLoading(isLoading))
    }
    // Once, since the list's load, which may outlast this run, sets its mark again.
    const clearMarks = once(() => markLoading(false))

    markLoading(true)
    try {
      if (isReconnect) dispatch(resetAllInitLoaded(ORDER))
      const isAnswered = await dispatch(loadMeInfo())
      // Without an answer an empty list is loaded all the same, which then tells why it stays empty.
      if (!account.isCurrent() || !(isAnswered || wasListEmpty)) return
      clearMarks()

      const filterId = getSelectedFilterId(getState())
      if (filterId)
        void dispatch(
          loadMessengersList(ORDER, {filterId, showLoading: wasListEmpty, askRetry: wasListEmpty}),
        )
      if (!isAnswered) return
      void dispatch(loadMessengersCounts())

      // Without a socket its next opening subscribes, and asks for what has come since this load.
      if (rtp.isOpened()) await dispatch(subscribeToMessengers(isReconnect))
      messengersSubscribed = true

      const orderId = await orderOfOpenChat()
      if (orderId && account.isCurrent()) dispatch(enrichMessengerSilent(orderId))
    } catch (error) {
      if (account.isCurrent()) showListFailure(error)
    } finally {
      if (account.isCurrent()) clearMarks()
    }
  }

let lookUnderWay: {account: ReturnType<typeof watchAccount>; end: Promise<void>} | undefined

/**
 * Some networks let no socket through, and all the rest works: brings what it would have told, unless it opens after all.
 * Never fails. A socket asks for it at each of its failures, and the open list now and then: where nothing gets through,
 * the answer takes longer than that.
 */
export const lookWithoutSocket = (): AppThunk<Promise<void>> => dispatch => {
  if (!lookUnderWay?.account.isCurrent()) {
    const end = dispatch(look()).finally(() => {
      if (lookUnderWay?.end === end) lookUnderWay = undefined
    })
    lookUnderWay = {account: watchAccount(), end}
  }
  return lookUnderWay.end
}

const look = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (!(await rtp.isBlocked())) return
  if (!getSelectedFilterId(getState())) return dispatch(initMessengers())

  // One small question first: the list and the counts are asked for several times when they fail.
  if (!(await dispatch(loadMeInfo()))) return
  const filterId = getSelectedFilterId(getState())
  if (filterId)
    void dispatch(
      loadMessengersList(ORDER, {filterId, showLoading: false, askRetry: false, keepsLength: true}),
    )
  void dispatch(loadMessengersCounts())
}

/** Asks for as long as the socket is open, and once without it. Tells whether it has got the answer. */
const loadMeInfo = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const attempt = meLoads.begin()
  while (attempt.isCurrent()) {
    const isBlocked = await rtp.isBlocked()
    try {
      const {data, errors} = await rtp.gql(GQL_ME_INFO)
      if (errors?.length) throw new GqlError(errors)
      if (!data?.me) throw new Error('The answer has no user')
      patience.succeed()
      if (!attempt.isCurrent()) break
      dispatch(gotMeInfo(data.me))
      return true
    } catch (error) {
      const isClosed = rtp.isClosed()
      logger.warn({msgData: {error, isClosed}}, 'Gql me query error')
      // Without the filters no chats are loaded, and nothing else would say why there are none.
      if (isBlocked && attempt.isCurrent() && !getSelectedFilterId(getState()))
        setErrorState(ErrorTypeEnum.NETWORK, MESSENGERS_SCREEN_ID)
      if (isClosed) break
      patience.fail()
      await Promise.all([sleep(ME_INFO_PAUSE_MS), patience.untilOver()])
    }
  }
  return false
}

async function orderOfOpenChat() {
  const route = await rkeNavigation.getCurrentRoute()
  const orderId = route?.name === NAVIGATION.Chat && hasProp(route.params, 'orderId') && route.params.orderId
  return orderId ? String(orderId) : undefined
}

const enrichMessengerSilent =
  (orderId: string): AppThunk =>
  (dispatch, getState) => {
    logger.debug({msgData: {orderId}}, 'will enrichMessengerSilent')
    const chatId = getCurrentChatsListVariable(getState, ORDER, orderId)?.[0]?.chatId
    void dispatch(loadEnrichedMessenger(ORDER, orderId, {chatId}))
  }
