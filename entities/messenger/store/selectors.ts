/*
 * Reads messengers and filters out of the store. Most selectors narrow the one before: relation
 * type, then messenger, then chat. Each step may find nothing, as entries appear only with their
 * first action, so the list and map selectors fall back to shared empty values and the others
 * return undefined, null or 0.
 */
import type {RootState} from '@vandro/ke-common/store/types'
import {ALL_FILTER, MESSENGER_REL_TYPE_INTERCOM, MESSENGER_REL_TYPE_ORDER, type RelType} from '../constants'
import type {MessengersData} from '../types'

// Always the same objects, so that a screen doesn't take them for a change.
const NO_KEYS: string[] = []
const NO_MESSENGERS: MessengersData['messengersMap'] = {}

/**
 * Undefined until some action has named the relation type.
 */
export const getMessengersData = (state: RootState, relType: RelType) => state.messengersByRelType[relType]

/**
 * Also finds messengers that are held but not listed.
 */
export const getMessenger = (state: RootState, relType: RelType, key: string) =>
  getMessengersData(state, relType)?.messengersMap[key]

/** No screen reaches it. */
export const createGetMessengerSelector = (relType: RelType, key: string) => (state: RootState) =>
  getMessenger(state, relType, key)

export const getOrderMessengersData = (state: RootState) => getMessengersData(state, MESSENGER_REL_TYPE_ORDER)

export const getOrderMessengersList = (state: RootState) =>
  getOrderMessengersData(state)?.messengersList ?? NO_KEYS

export const getOrderMessengersMap = (state: RootState) =>
  getOrderMessengersData(state)?.messengersMap ?? NO_MESSENGERS

/**
 * Support chats are those of the intercom relation type.
 */
export const getSupportMessengersData = (state: RootState) =>
  getMessengersData(state, MESSENGER_REL_TYPE_INTERCOM)

export const getSupportMessengersMap = (state: RootState) =>
  getSupportMessengersData(state)?.messengersMap ?? NO_MESSENGERS

/**
 * An entry that has only a badge so far has no `selected` and is passed over. The first match
 * wins.
 */
export const getSelectedFilter = (state: RootState) =>
  Object.values(state.filtersMap).find(({selected}) => selected)

/**
 * Null both when no filter is selected and when the filters haven't come.
 */
export const getSelectedFilterId = (state: RootState) => getSelectedFilter(state)?.id ?? null

/** Of all order chats together. */
export const getUnreadMessagesCount = (state: RootState) => state.filtersMap[ALL_FILTER]?.badge ?? 0

/** Nothing for a chat that isn't loaded. */
export const getChatType = (orderId: number | string, chatId: number | string, getState: () => RootState) =>
  getMessenger(getState(), MESSENGER_REL_TYPE_ORDER, String(orderId))?.chatsMap[chatId]?.type
