/*
 * Keeps four GraphQL subscriptions for the order chats and passes their events to the thunks of
 * `subscriptionEvents`. `initMessengers` runs `subscribeToMessengers` once the user's info has
 * been answered and while the socket is open. The variables are read from the store inside each
 * request, so a retry asks for the messenger that is current then, not the one at the first try.
 * The subscribers live as long as the module, which is how a later run finds and ends the
 * subscriptions of the former.
 */
import type {AppThunk, RootState} from '@vandro/ke-common/store/types'
import {logger} from '@vandro/ke-logger'
import type {GqlErrorItem} from '@vandro/network/gql/gqlErrors'
import {rtp} from '@vandro/network/rtp/rtp'
import {getChatByIdFromMessenger} from '../chatSelectors'
import {MESSENGER_REL_TYPE_ORDER, type RelType} from '../constants'
import * as documents from '../documents/documents'
import {getMessenger, getOrderMessengersData} from '../store/selectors'
import {createSubscriber} from './createSubscriber'
import {onJoin, onMessages, onOrders, onStatuses} from './subscriptionEvents'

const messengerType: RelType = MESSENGER_REL_TYPE_ORDER

/** From where the server is to send a messenger's messages. Null while none of its current chat's are loaded. */
export function getCurrentChatsListVariable(getState: () => RootState, relType: RelType, relValue: string) {
  const messenger = getMessenger(getState(), relType, relValue)
  const chat = getChatByIdFromMessenger(messenger?.currentChatId, messenger)
  // Page loads and events keep the ids sorted oldest first, so the last one is the newest held:
  // with ['7', '9', '12'] the variable carries '12'.
  const fromMessageId = chat?.messagesList.at(-1)
  return chat && fromMessageId ? [{chatId: chat._id, fromMessageId}] : null
}

/**
 * Gives one item or an empty list, since at most one messenger is current.
 */
function getCurrentMessengersList(getState: () => RootState) {
  const messengerExtId = getOrderMessengersData(getState())?.currentMessengerId
  return messengerExtId ? [{messengerType, messengerExtId}] : []
}

/**
 * A messenger without a starting message is left out altogether, so this list can be empty while
 * `getCurrentMessengersList` has an item.
 */
const getCurrentMessengersListForMessages = (getState: () => RootState) =>
  getCurrentMessengersList(getState).flatMap(messenger => {
    const chatsList = getCurrentChatsListVariable(getState, messengerType, messenger.messengerExtId)
    return chatsList ? {...messenger, chatsList} : []
  })

/**
 * Each subscriber has its own pending flag, subscription and retry timer, so one that fails is
 * repeated without disturbing the other three. Made inside the thunk, they would lose the former
 * subscriptions, and events would be handled twice.
 */
const join = createSubscriber('Error subscribeMessengersJoin')
const statuses = createSubscriber('Error subscribeMessengersStatuses')
const messages = createSubscriber('Error subscribeMessengersMessages')
const orders = createSubscriber('Error subscribeMessengersOrders')

/** Opens the four subscriptions that keep the order chats current. Ends when each has had its first try. */
export const subscribeToMessengers =
  (withInitialState: boolean): AppThunk<Promise<unknown>> =>
  (dispatch, getState) => {
    const current = () => ({messengersList: getCurrentMessengersList(getState)})

    /** An event that has data beside its errors is handled as data. */
    function handle<Item>(
      source: string,
      onItems: (items: Item[]) => AppThunk,
      items?: Item[] | null,
      gqlErrors?: GqlErrorItem[],
    ) {
      // Only errors without items stop here. An event with neither goes on as an empty list, so
      // the handlers must cope with []. Errors that come beside items are not logged.
      if (!items?.length && gqlErrors?.length) logger.warn({msgData: {gqlErrors}}, `Errors on ${source}`)
      else dispatch(onItems(items ?? []))
    }

    // The four requests start together, and a failed one doesn't reject the whole, as each
    // subscriber catches its own errors. Join and messages ask for the initial state after a
    // reconnection or on a retry, when events may have been missed. The other two send the same
    // variables each time.
    return Promise.all([
      join(
        isRetry =>
          rtp.gqlSubscribe(documents.GQL_MESSENGERS_JOIN_SUBSCRIPTION, {
            ...current(),
            withInitialState: withInitialState || isRetry,
          }),
        ({data, errors}) => handle('"messengers" subscription JOIN event', onJoin, data?.messengers, errors),
      ),
      statuses(
        () => rtp.gqlSubscribe(documents.GQL_MESSENGERS_STATUSES_SUBSCRIPTION, current()),
        ({data, errors}) =>
          handle('"messengers" subscription STATUSES events', onStatuses, data?.messengers, errors),
      ),
      messages(
        isRetry =>
          rtp.gqlSubscribe(documents.GQL_MESSENGERS_MESSAGES_SUBSCRIPTION, {
            messengersList: getCurrentMessengersListForMessages(getState),
            messengerType,
            withInitialState: withInitialState || isRetry,
          }),
        ({data, errors}) =>
          handle('"messengersMessages" subscription', onMessages, data?.messengersMessages, errors),
      ),
      orders(
        () => rtp.gqlSubscribe(documents.GQL_MESSENGERS_ORDERS_SUBSCRIPTION, current()),
        ({data, errors}) =>
          handle('"messengers" subscription ORDERS events', onOrders, data?.messengers, errors),
      ),
    ])
  }
