/*
 * Holds the messengers of every relation type: the shown order, the records and the unread counts.
 * Cases that concern a list or several messengers are written out here, while actions for a single
 * messenger fall through to the matcher and `MESSENGER_CHANGES`. Either way, records are created
 * on first mention and then merged into, so a messenger may be held without being listed. The
 * counts are kept apart from the records and can be newer or older than the chats' own
 * `unreadMessageCount`.
 */
import {createReducer} from '@reduxjs/toolkit'
import sum from 'lodash/sum'
import type {RelType} from '../constants'
import type {Messenger, MessengerCounts, MessengerEdge, MessengersData} from '../types'
import * as actions from './actions'
import {addMessages} from './messages'
import {changeChatsStatuses, clearChatsMessages, emptyMessenger, mergeChats, mergeOrder} from './messenger'
import {MESSENGER_CHANGES} from './messengerChanges'

/**
 * Partial, since a relation type has no entry before its first action; readers must expect
 * undefined.
 */
type MessengersByRelType = Partial<Record<RelType, MessengersData>>

/**
 * Adds to the type only. The selectors read the state under this name, so the reducer has to be
 * mounted under it.
 */
declare module '@vandro/ke-common/store/types' {
  interface RootState {
    messengersByRelType: MessengersByRelType
  }
}

export const emptyMessengersData = (): MessengersData => ({
  messengersList: [],
  messengersMap: {},
  messengersCountsMap: {},
  messengersEmptyState: null,
  isMessengersLoading: false,
  isLoadingMoreMessengers: false,
  currentMessengerId: null,
})

// A relation type and a messenger exist from the first action that names them.
function dataOf(state: MessengersByRelType, relType: RelType): MessengersData {
  state[relType] ??= emptyMessengersData()
  return state[relType]
}

/**
 * Creates a missing messenger, so even an event about an unknown one leaves a record, though not a
 * listed one.
 */
function messengerOf({messengersMap}: MessengersData, key: string): Messenger {
  messengersMap[key] ??= emptyMessenger()
  return messengersMap[key]
}

const keyOf = ({node}: MessengerEdge) => node.messengerExtId

/**
 * The set removes repeats within the batch, and the filter those already shown. With "1" and "2"
 * listed, edges 2, 3, 3 give just "3".
 */
const unlistedKeys = ({messengersList}: MessengersData, edges: MessengerEdge[]) =>
  [...new Set(edges.map(keyOf))].filter(key => !messengersList.includes(key))

/**
 * The total is always worked out from the map, so the two can't drift apart: chats with 2 and 3
 * unread give 5.
 */
const countsOf = (chatCountsMap: MessengerCounts['chatCountsMap']): MessengerCounts => ({
  total: sum(Object.values(chatCountsMap)),
  chatCountsMap,
})

/**
 * Brings records and counts up to date but leaves `messengersList` alone; each caller places the
 * keys in its own way.
 */
function mergeEdges(data: MessengersData, edges: MessengerEdge[], merging: actions.Modifiers = {}) {
  for (const {node, cursor} of edges) {
    const {messengerExtId: key, order, chats} = node
    const messenger = messengerOf(data, key)
    mergeOrder(messenger, order)
    // `chats` and `cursor` are written after the spread, so those of the edge win over the
    // modifiers.
    mergeChats(messenger, {...merging, chats, cursor})

    // Comes after the merges, so order and chats are renewed even where the count is kept. In the
    // test's news, messenger 2 keeps its 2 although 5 arrives, and messenger 3, without counts so
    // far, gets 3.
    if (merging.updateNotShownIfNotExists && data.messengersCountsMap[key]) continue
    // The counts are replaced, not merged: a chat missing from this edge no longer adds to the
    // total, and an edge without chats gives 0.
    const unread = (chats ?? []).map(chat => [chat._id, chat.unreadMessageCount ?? 0] as const)
    data.messengersCountsMap[key] = countsOf(Object.fromEntries(unread))
  }
}

export const messengersByRelType = createReducer<MessengersByRelType>({}, on =>
  on
    .addCase(actions.isMessengersLoading, (state, {payload: {relType, isLoading}}) => {
      dataOf(state, relType).isMessengersLoading = isLoading
    })
    .addCase(actions.isLoadingMoreMessengers, (state, {payload: {relType, isLoading}}) => {
      dataOf(state, relType).isLoadingMoreMessengers = isLoading
    })
    .addCase(actions.setMessengersEmptyState, (state, {payload: {relType, messengersEmptyState}}) => {
      dataOf(state, relType).messengersEmptyState = messengersEmptyState ?? null
    })
    .addCase(actions.setCurrentMessengerExtId, (state, {payload: {relType, relValue}}) => {
      dataOf(state, relType).currentMessengerId = relValue
    })

    .addCase(actions.setMessengers, (state, {payload: {relType, messengers, forceClear}}) => {
      const data = dataOf(state, relType)
      // A reload replaces the order of the list, but records that drop out of it stay in the map
      // with their loaded messages.
      data.messengersList = messengers.map(keyOf)
      // Emptied before `mergeEdges`, which then fills in counts for the messengers of this page
      // alone.
      data.messengersCountsMap = {}
      // The further pages are gone. A messenger of theirs that is listed again must not make the list skip them.
      for (const [key, messenger] of Object.entries(data.messengersMap)) {
        if (!data.messengersList.includes(key)) messenger.cursor = null
      }
      mergeEdges(data, messengers)
      // Only a forced clear drops the unlisted records too. It comes after the merge, so those
      // still listed keep what was loaded; with an empty page the map becomes empty.
      if (!forceClear) return
      data.messengersMap = Object.fromEntries(data.messengersList.map(key => [key, messengerOf(data, key)]))
    })
    .addCase(actions.gotMoreMessengers, (state, {payload: {relType, messengers}}) => {
      const data = dataOf(state, relType)
      // Added at the end, in the order of the page. Messengers listed already keep their place,
      // though their records and counts are renewed.
      data.messengersList.push(...unlistedKeys(data, messengers))
      mergeEdges(data, messengers)
    })
    .addCase(actions.gotMessengers, (state, {payload: {relType, messengers, modifiers}}) => {
      const data = dataOf(state, relType)
      // Newcomers go to the front: "12" with news of 2 and 3 becomes "312". Messenger 2 isn't
      // moved up.
      data.messengersList.unshift(...unlistedKeys(data, messengers))
      mergeEdges(data, messengers, modifiers)
      // Else a newcomer's first chat would stay behind the note that there are none.
      if (messengers.length > 0) data.messengersEmptyState = null
    })
    .addCase(actions.removeMessengers, (state, {payload: {relType, messengers}}) => {
      const data = dataOf(state, relType)
      // Leaves the record and its counts, so a messenger that is listed again later still has its
      // chats.
      data.messengersList = data.messengersList.filter(key => !messengers.includes(key))
    })
    .addCase(actions.renewMessengersList, (state, {payload: {relType, newMessengersList}}) => {
      // A copy, so that the state doesn't share the array with the action.
      dataOf(state, relType).messengersList = [...newMessengersList]
    })
    .addCase(
      actions.updateNotShownCount,
      (state, {payload: {relType, relValue, chatId, unreadMessageCount}}) => {
        const counts = dataOf(state, relType).messengersCountsMap
        // Changes one chat's count and keeps the others: chat 1 with 2 unread and chat 9 with 3
        // give a total of 5. It works for a messenger without counts too.
        counts[relValue] = countsOf({...counts[relValue]?.chatCountsMap, [chatId]: unreadMessageCount})
      },
    )

    .addCase(actions.messengersChatsStatusesChanged, (state, {payload: {relType, messengers}}) => {
      const data = dataOf(state, relType)
      // For an unknown messenger an empty record is made, but its chats are not:
      // `changeChatsStatuses` skips those that aren't held.
      for (const {messengerExtId, chats} of messengers)
        changeChatsStatuses(messengerOf(data, messengerExtId), chats)
    })
    .addCase(actions.gotMessengersOrders, (state, {payload: {relType, messengers}}) => {
      const data = dataOf(state, relType)
      for (const {messengerExtId, order} of messengers) mergeOrder(messengerOf(data, messengerExtId), order)
    })
    .addCase(actions.gotMessengersMessages, (state, {payload: {relType, messengersMessages, opts}}) => {
      const data = dataOf(state, relType)
      for (const {messengerExtId, chatsMessages} of messengersMessages) {
        addMessages(messengerOf(data, messengerExtId), chatsMessages, opts)
      }
    })
    .addCase(actions.clearMessengersChatsMessages, (state, {payload: {relType, messengers}}) => {
      const data = dataOf(state, relType)
      // The group names both the messenger, by `relValue`, and the chats to empty.
      for (const group of messengers) clearChatsMessages(messengerOf(data, group.relValue), group)
    })

    .addMatcher(
      ({type}) => MESSENGER_CHANGES.has(type),
      (state, action) =>
        MESSENGER_CHANGES.get(action.type)?.(action, ({relType, relValue}) =>
          messengerOf(dataOf(state, relType), relValue),
        ),
    ),
)
