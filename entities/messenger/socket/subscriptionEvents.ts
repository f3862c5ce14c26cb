import type {UnknownAction} from '@reduxjs/toolkit'
import {MyOrdersAnalytics} from '@vandro/analytics/features/MyOrdersAnalytics'
import {clearErrorState, MESSENGERS_SCREEN_ID} from '@vandro/ke-common/loading/errorState'
import {getCurrentScreen} from '@vandro/ke-common/store/appSlice'
import type {AppThunk, RootState} from '@vandro/ke-common/store/types'
import {logger} from '@vandro/ke-logger'
import {ALL_FILTER, MESSENGER_REL_TYPE_ORDER as ORDER, ROLE_PROFILE} from '../constants'
import {loadMessengersList} from '../loading/loadMessengersList'
import {applyNews} from '../news'
import * as actions from '../store/actions'
import {getMessenger, getOrderMessengersList, getSelectedFilterId} from '../store/selectors'
import type {ChatStatus, MessengerEdge, MessengerMessages, ServerMessenger} from '../types'

type WithOrder = Omit<ServerMessenger, 'chats'>

function matchesFilter({order}: WithOrder, state: RootState) {
  const filterId = getSelectedFilterId(state)
  return filterId === ALL_FILTER || order?.rkeFilterId === filterId
}

/** The counts come by a message of their own, which may be newer than the event. */
const listKeepingCounts =
  (edges: MessengerEdge[]): AppThunk =>
  dispatch => {
    dispatch(actions.gotMessengers(ORDER, edges, {updateNotShownIfNotExists: true}))
    // An earlier load may have failed. With a chat to show, its failure must not stand in the way.
    if (edges.length > 0) clearErrorState(MESSENGERS_SCREEN_ID)
  }

export const onJoin =
  (messengers: ServerMessenger[]): AppThunk =>
  (dispatch, getState) =>
    applyNews(() => {
      const matching = messengers.filter(messenger => matchesFilter(messenger, getState()))
      dispatch(listKeepingCounts(matching.map(node => ({node}))))
    })

export const onStatuses = (messengers: ServerMessenger<ChatStatus>[]) =>
  changeAndUnlist(messengers, actions.messengersChatsStatusesChanged(ORDER, messengers))

export const onOrders = (messengers: WithOrder[]) =>
  changeAndUnlist(messengers, actions.gotMessengersOrders(ORDER, messengers))

/** An order that has moved to another filter leaves the list. */
const changeAndUnlist =
  (messengers: WithOrder[], change: UnknownAction): AppThunk =>
  (dispatch, getState) =>
    applyNews(() => {
      const listed = getOrderMessengersList(getState())
      const leaving = messengers
        .flatMap(messenger =>
          messenger.order && !matchesFilter(messenger, getState()) ? String(messenger.order.id) : [],
        )
        .filter(id => listed.includes(id))

      if (messengers.length > 0) dispatch(change)
      if (leaving.length === 0) return
      dispatch(actions.removeMessengers(ORDER, leaving))

      // The page would stay blank: only a load brings further chats, or the note that there are none.
      const filterId = getSelectedFilterId(getState())
      if (filterId && getOrderMessengersList(getState()).length === 0)
        void dispatch(loadMessengersList(ORDER, {filterId, showLoading: true, askRetry: false}))
    })

export const onMessages =
  (items: MessengerMessages[]): AppThunk =>
  (dispatch, getState) => {
    for (const item of items) reportReceived(item, getState())

    applyNews(() => {
      const edges = items
        .filter(item => matchesFilter(item, getState()))
        .map(item => edgeOf(item, getState()))
      // The keys only: the records hold people's messages.
      const msgData = {
        filterId: getSelectedFilterId(getState()),
        messengers: edges.map(({node}) => node.messengerExtId),
        messengersMessages: items.map(({messengerExtId}) => messengerExtId),
      }
      logger.debug({msgData}, 'createMessengersMessagesSubscriptionHandler')
      if (edges.length > 0) dispatch(listKeepingCounts(edges))
      dispatch(actions.gotMessengersMessages(ORDER, items))
    })
  }

/** The event's chats come without their last message, and the event may be about an older one. */
function edgeOf({messengerExtId, order, chatsMessages}: MessengerMessages, state: RootState): MessengerEdge {
  const stored = getMessenger(state, ORDER, messengerExtId)?.chatsMap
  const chats = (chatsMessages ?? [])
    .flatMap(bucket => bucket?.chat ?? [])
    .map(chat => ({...chat, lastMessage: stored?.[chat._id]?.lastMessage ?? null}))
  return {node: {messengerExtId, order, chats}}
}

/** An event about a new message holds one chat. */
function reportReceived({order, chatsMessages}: MessengerMessages, state: RootState) {
  for (const message of chatsMessages?.[0]?.messages ?? []) {
    const authorType = message?.author?.extUserType
    if (authorType === ROLE_PROFILE) continue
    MyOrdersAnalytics.MessageReceived({
      order_id: order?.id,
      my_orders_tab_name: getSelectedFilterId(state) ?? undefined,
      current_page: getCurrentScreen(state) ?? '',
      message_author_type: authorType,
      is_chat_with_zayavka: Boolean(order?.lastRZayavkaDate),
    })
  }
}
