/*
 * Subscribes to the chats, statuses and messages of support over the socket and writes what
 * arrives to the store. The state is the module's, so it outlives any screen. Each run asks for
 * the messenger first and then opens the three subscriptions for it. A run that fails waits and
 * tries again, but on a closed socket it stops, and the listener begins a new run at the next
 * opening.
 */
import {createAttempts} from '@vandro/ke-common/account/accountState'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {logger} from '@vandro/ke-logger'
import {rtp} from '@vandro/network/rtp/rtp'
import {SOCK_OPEN_EVENT} from '@vandro/network/rtp/rtpEvents'
import {sleep} from '@vandro/utils'
import {
  applyNews,
  chatsStatusesChanged,
  createSubscriber,
  GQL_MESSENGER_CHATS_JOIN_SUBSCRIPTION,
  GQL_MESSENGER_CHATS_STATUSES_SUBSCRIPTION,
  getCurrentChatsListVariable,
  gotChats,
  gotMessages,
  MESSENGER_REL_TYPE_INTERCOM as relType,
  resetAllInitLoaded,
} from '~/entities/messenger'
import {createPatience} from '~/platform/patience'
import {subscribeRkeMessengersMessagesIntercomSubscription} from './supportChat.generated'
import {initSupportChat} from './supportContainer'

/**
 * The shortest wait between two tries. The patience is awaited beside it and can only make it
 * longer.
 */
const ASK_AGAIN_MS = 1000

const patience = createPatience()
/**
 * A socket that opens while a failed run is waiting begins a newer run. The older one then finds
 * itself outdated and does not subscribe a second time.
 */
const runs = createAttempts()
let isListening = false
let isSubscribed = false

/** Keeps the support chat's record in the store current from now on, over every reconnection. */
export const subscribeToSupportChat = (): AppThunk => dispatch => {
  // Every mount of the chat screen gets here, and a second listener would double the subscriptions
  // at each opening.
  if (!isListening) {
    isListening = true
    rtp.on(SOCK_OPEN_EVENT, () => {
      logger.debug({msgData: {}}, 'SOCK_OPEN_EVENT for INTERCOM')
      dispatch(resetAllInitLoaded(relType))
      // Events may have been missed while the socket was closed, so this run asks for the initial
      // state as well.
      void dispatch(initIntercomSubscriptions(true))
    })
  }
  // A closed socket's next opening subscribes.
  if (!isSubscribed && rtp.isOpened()) void dispatch(initIntercomSubscriptions(false))
}

/**
 * The first run can do without the initial state, because the screen dispatches loadIntercom
 * beside it. A repeated run asks for it, since time has passed.
 */
const initIntercomSubscriptions =
  (withInitialState: boolean): AppThunk<Promise<void>> =>
  async dispatch => {
    const run = runs.begin()
    try {
      // The run goes along as the attempt, so an outdated one does not record its rel value.
      const relValue = await dispatch(initSupportChat(run))
      if (!run.isCurrent()) return
      patience.succeed()
      await dispatch(subscribe(relValue, withInitialState))
      isSubscribed = true
    } catch (error) {
      const isClosed = rtp.isClosed()
      logger.warn({msgData: {error, isClosed}}, 'Init support chat error')
      if (isClosed) return
      patience.fail()
      await Promise.all([sleep(ASK_AGAIN_MS), patience.untilOver()])
      if (run.isCurrent()) await dispatch(initIntercomSubscriptions(true))
    }
  }

const subscribeToChatsJoin = createSubscriber('Error support chat subscribeToChatsJoin')
const subscribeToChatStatuses = createSubscriber('Error support chat subscribeToChatStatuses')
const subscribeToMessages = createSubscriber('Error support chat subscribeToMessages')

/**
 * Should one of the three reject, Promise.all rejects too and the caller's catch deals with the
 * whole run. The isRetry flag adds the initial state even where the run did not ask for it. The
 * chats list is read inside the callback, so a retry sends the chats the store holds by then.
 */
const subscribe =
  (relValue: string, withInitialState: boolean): AppThunk<Promise<unknown>> =>
  (dispatch, getState) =>
    Promise.all([
      subscribeToChatsJoin(
        isRetry =>
          rtp.gqlSubscribe(GQL_MESSENGER_CHATS_JOIN_SUBSCRIPTION, {
            relValue,
            relType,
            withInitialState: withInitialState || isRetry,
          }),
        res =>
          handle(res, res.data?.messengerChats, 'ChatJoinChange errors', chats =>
            dispatch(gotChats(relType, relValue, chats)),
          ),
        {relType, relValue},
      ),
      subscribeToChatStatuses(
        () => rtp.gqlSubscribe(GQL_MESSENGER_CHATS_STATUSES_SUBSCRIPTION, {relValue, relType}),
        res =>
          handle(res, res.data?.messengerChats, 'ChatStatusChange errors', chats =>
            dispatch(chatsStatusesChanged(relType, relValue, chats)),
          ),
        {relType, relValue},
      ),
      subscribeToMessages(
        isRetry =>
          subscribeRkeMessengersMessagesIntercomSubscription({
            messenger: {
              messengerType: relType,
              messengerExtId: relValue,
              chatsList: getCurrentChatsListVariable(getState, relType, relValue),
            },
            messengerType: relType,
            withInitialState: withInitialState || isRetry,
          }),
        res =>
          handle(res, res.data?.messengersMessages, 'messengersMessages errors', ([first]) =>
            dispatch(gotMessages(relType, relValue, first?.chatsMessages)),
          ),
        {relType, relValue},
      ),
    ])

/** An event that has items beside its errors counts. */
function handle<Item>(
  {errors}: {errors?: unknown[]},
  items: Item[] | null | undefined,
  failure: string,
  onItems: (items: Item[]) => void,
) {
  // Items together with errors are applied and the errors are not logged. Errors with no items or
  // an empty list are logged, and an event with neither is ignored.
  if (items?.length) applyNews(() => onItems(items))
  else if (errors?.length) logger.error({msgData: {res: {errors}}}, failure)
}
