import type {UnknownAction} from '@reduxjs/toolkit'
import {orderIsOpened} from '@vandro/ke-common/store/appActions'
import {joinIsLoading, setOrder} from '~/entities/messenger'
import type {ClientCardData} from '../client/ClientCardData'
import type {OrderRecord} from '../OrderRecord'
import * as actions from './orderDetailsActions'

declare module '@vandro/ke-common/store/types' {
  interface RootState {
    orderDetailsMap: OrderDetailsMap
  }
}

/** The orders that some screen shows or loads, by id. */
export type OrderDetailsMap = Record<string, OrderDetailsEntry>

export interface OrderDetailsEntry {
  isNoImportantInfoModalVisible: boolean
  orderId: actions.OrderId | null
  order: OrderRecord | null
  /** How many cards of this order are open, and forms that hold it. The entry goes with the last card. */
  orderCounter: number
  joinToChatLoading: boolean
  /** A load that shows the skeleton is under way. */
  orderIsLoading: boolean
  orderIsBidding: boolean
  /** A load of either kind is under way. */
  orderIsLoadingSilently: boolean
  /** No screen reads it. */
  isOrderRefusingLoading: boolean
  clientCardData: ClientCardData | null
  clientCardDataIsLoading: boolean
}

const NEW_ENTRY: OrderDetailsEntry = {
  isNoImportantInfoModalVisible: false,
  orderId: null,
  order: null,
  orderCounter: 0,
  joinToChatLoading: false,
  orderIsLoading: false,
  orderIsBidding: false,
  orderIsLoadingSilently: false,
  isOrderRefusingLoading: false,
  clientCardData: null,
  clientCardDataIsLoading: false,
}

function changeOf(entry: OrderDetailsEntry, action: UnknownAction): Partial<OrderDetailsEntry> | undefined {
  if (orderIsOpened.match(action)) return {orderCounter: entry.orderCounter + 1}
  if (actions.orderIsClosed.match(action)) return {orderCounter: entry.orderCounter - 1}
  if (actions.orderIsHeld.match(action))
    return {orderCounter: Math.max(0, entry.orderCounter + (action.payload.isHeld ? 1 : -1))}
  if (actions.setOrderId.match(action)) return {orderId: action.payload.orderId}
  // The messenger declares this action and knows only a part of the record; `getOrder` sends the whole.
  if (setOrder.match(action)) return {order: action.payload.order as OrderRecord}
  if (joinIsLoading.match(action)) return {joinToChatLoading: action.payload.joinIsLoading}
  if (actions.orderIsLoading.match(action)) {
    const {orderIsLoading} = action.payload
    return {orderIsLoading, orderIsLoadingSilently: orderIsLoading}
  }
  if (actions.orderIsLoadingSilently.match(action)) {
    return {orderIsLoadingSilently: action.payload.orderIsLoadingSilently}
  }
  if (actions.orderIsBidding.match(action)) return {orderIsBidding: action.payload.orderIsBidding}
  if (actions.setIsOrderRefusingLoading.match(action))
    return {isOrderRefusingLoading: action.payload.isLoading}
  if (actions.toggleOrderNoImportantInfoModal.match(action)) {
    return {isNoImportantInfoModalVisible: !entry.isNoImportantInfoModalVisible}
  }
  if (actions.setClientCardData.match(action)) return {clientCardData: action.payload.clientCardData}
  if (actions.setIsLoadingClientCardData.match(action))
    return {clientCardDataIsLoading: action.payload.isLoading}
}

function orderKeyOf({payload}: UnknownAction) {
  const orderId = typeof payload === 'object' && payload && 'orderId' in payload && payload.orderId
  return orderId ? String(orderId) : undefined
}

export function orderDetailsMap(map: OrderDetailsMap = {}, action: UnknownAction): OrderDetailsMap {
  const key = orderKeyOf(action)
  if (!key) return map

  const {[key]: held, ...others} = map
  // A bid under way keeps its entry, or a card that is opened anew would take a second one.
  if (held && held.orderCounter <= 1 && !held.orderIsBidding && actions.orderIsClosed.match(action))
    return others

  const entry = held ?? NEW_ENTRY
  const change = changeOf(entry, action)
  if (!change) return map
  const isSame = Object.entries(change).every(([field, value]) => Reflect.get(entry, field) === value)
  return {...map, [key]: isSame ? entry : {...entry, ...change}}
}
