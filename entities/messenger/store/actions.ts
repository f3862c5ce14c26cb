// What concerns the filters and the list as a whole. The actions of one messenger are in `messengerActions.ts`.
import {createAction} from '@reduxjs/toolkit'
import type {RelType} from '../constants'
import type {
  ChatStatus,
  FilterCounts,
  MeInfo,
  MessengerEdge,
  MessengerMessages,
  MessengersEmptyState,
  PagesAvailability,
  ServerMessenger,
} from '../types'
import type {PageChecks} from './messengerActions'

/**
 * Three reducers listen: `me` takes each answer, while `filtersList` and `filtersMap` keep the
 * filters they already have, so that a reconnection doesn't undo the selection.
 */
export const gotMeInfo = createAction<MeInfo>('GOT_ME_INFO')
export const isRtpMeLoading = createAction<boolean>('IS_RTP_ME_LOADING')

/**
 * `filtersMap` ignores an id that it doesn't hold, so the former selection stays.
 */
export const setFilterSelection = createAction<string>('SELECT_MESSENGER_FILTER')
/**
 * The badge of "all" becomes the sum of this payload alone: {a: 2, b: null} gives a 2, b 0 and
 * "all" 2. A partial payload would therefore make that total too small.
 */
export const setFiltersCounts = createAction<FilterCounts>('SET_MESSENGER_FILTER_COUNTS')
export const setSupportChatUnreadCount = createAction<number>('SET_SUPPORT_CHAT_UNREAD_COUNT')

/** The creator takes the relation type, and then the arguments of `fieldsOf`. */
const listAction = <Type extends string, Args extends unknown[], Fields>(
  type: Type,
  fieldsOf: (...args: Args) => Fields,
) => createAction(type, (relType: RelType, ...args: Args) => ({payload: {relType, ...fieldsOf(...args)}}))

/**
 * As an example of the shared shape, `isMessengersLoading(ORDER, true)` has the payload {relType:
 * ORDER, isLoading: true}.
 */
export const isMessengersLoading = listAction('IS_MESSENGERS_LOADING', (isLoading: boolean) => ({isLoading}))

export const isLoadingMoreMessengers = listAction('IS_LOADING_MORE_MESSENGERS', (isLoading: boolean) => ({
  isLoading,
}))

export const setMessengersEmptyState = listAction(
  'SET_MESSENGERS_EMPTY_STATE',
  (messengersEmptyState?: MessengersEmptyState | null) => ({messengersEmptyState}),
)

/** The first page. Without `forceClear` the records of messengers that it doesn't list are kept. */
export const setMessengers = listAction(
  'SET_MESSENGERS',
  (messengers: MessengerEdge[], forceClear: boolean = false) => ({messengers, forceClear}),
)

export const gotMoreMessengers = listAction('GOT_MORE_MESSENGERS', (messengers: MessengerEdge[]) => ({
  messengers,
}))

/**
 * `gotMessengers` requires this object, though each field may be left out: a caller without
 * special wishes passes {}.
 */
export interface Modifiers {
  /** Counts that are known already stay. */
  updateNotShownIfNotExists?: boolean
  /** The chats came in full. */
  initial?: boolean
  messagePagesAvailability?: PagesAvailability
}

/** Those that aren't listed yet go in front. */
export const gotMessengers = listAction(
  'GOT_MESSENGERS',
  (messengers: MessengerEdge[], modifiers: Modifiers) => ({
    messengers,
    modifiers,
  }),
)

/**
 * Takes ids as strings. `changeAndUnlist` converts the order ids before comparing them with the
 * list, since a number would match nothing there.
 */
export const removeMessengers = listAction('REMOVE_MESSENGERS', (messengers: string[]) => ({messengers}))

/**
 * The type string differs from the creator's name, so look for RENEW_MESSENGERS_ORDER in a log of
 * actions.
 */
export const renewMessengersList = listAction('RENEW_MESSENGERS_ORDER', (newMessengersList: string[]) => ({
  newMessengersList,
}))

/**
 * Dispatched for all messengers of an event, also those about to leave the list, and before
 * `removeMessengers`.
 */
export const messengersChatsStatusesChanged = listAction(
  'MESSENGERS_CHATS_STATUSES_CHANGED',
  (messengers: ServerMessenger<ChatStatus>[]) => ({messengers}),
)

/**
 * Events from the socket pass no `opts`. `addMessages` changes a chat's `hasPrev` or `hasNext`
 * only when the matching check is set, so a load of a page has to say which end it has looked at.
 */
export const gotMessengersMessages = listAction(
  'NEW_MESSENGERS_MESSAGES',
  (messengersMessages: MessengerMessages[], opts?: PageChecks) => ({messengersMessages, opts}),
)

/**
 * The type leaves out `chats`, so a reducer can't take their absence for a messenger without
 * chats.
 */
export const gotMessengersOrders = listAction(
  'GOT_MESSENGERS_ORDERS',
  (messengers: Omit<ServerMessenger, 'chats'>[]) => ({messengers}),
)

export interface ChatsToClear {
  relValue: string
  chats: string[]
  /**
   * Required, so the caller has to decide it for each messenger.
   */
  resetIsInited: boolean
}

export const clearMessengersChatsMessages = listAction(
  'CLEAR_MESSENGERS_CHATS_MESSAGES',
  (messengers: ChatsToClear[]) => ({messengers}),
)

export const setCurrentMessengerExtId = listAction('SET_CURRENT_MESSENGER_EXT_ID', (relValue: string) => ({
  relValue,
}))

/**
 * The first two arguments after the relation type are both strings, and the compiler won't notice
 * a swap: the messenger's id comes before the chat's. Without the counts by filter the badges stay
 * as they are. With them, the badges named are replaced and that of "all" is summed anew.
 */
export const updateNotShownCount = listAction(
  'UPDATE_NOT_SHOWN_COUNT',
  (
    relValue: string,
    chatId: string,
    unreadMessageCount: number,
    notShownCountByRkeFilterId?: FilterCounts,
  ) => ({
    relValue,
    chatId,
    unreadMessageCount,
    notShownCountByRkeFilterId,
  }),
)

/** The order card keeps this flag. */
export const joinIsLoading = createAction('JOIN_IS_LOADING', (orderId: string, isLoading: boolean) => ({
  payload: {orderId, joinIsLoading: isLoading},
}))
