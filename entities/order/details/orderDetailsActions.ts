import {createAction} from '@reduxjs/toolkit'
import type {ClientCardData} from '../client/ClientCardData'

/** A number and the same digits as text name one order. */
export type OrderId = string | number

/** The id of the mobile API's error that says that somebody else has the order. */
export const ORDER_BUSY_ERROR_ID = 100500

/** Nobody reads `shouldHideOrderActions`: a card has it among its parameters. */
export const setOrderId = createAction(
  'SET_ORDER_ID',
  (orderId: OrderId, shouldHideOrderActions: boolean = false) => ({
    payload: {orderId, shouldHideOrderActions},
  }),
)

export const orderIsClosed = createAction('ORDER_IS_CLOSED', (orderId: OrderId) => ({payload: {orderId}}))

/** A screen other than a card keeps the order's entry from going when a card closes. */
export const orderIsHeld = createAction('ORDER_IS_HELD', (orderId: OrderId, isHeld: boolean) => ({
  payload: {orderId, isHeld},
}))

export const orderIsLoading = createAction(
  'ORDER_IS_LOADING',
  (orderId: OrderId, orderIsLoading: boolean) => ({
    payload: {orderId, orderIsLoading},
  }),
)

export const orderIsLoadingSilently = createAction(
  'ORDER_IS_LOADING_SILENTLY',
  (orderId: OrderId, orderIsLoadingSilently: boolean) => ({payload: {orderId, orderIsLoadingSilently}}),
)

export const orderIsBidding = createAction(
  'ORDER_IS_BIDDING',
  (orderId: OrderId, orderIsBidding: boolean) => ({
    payload: {orderId, orderIsBidding},
  }),
)

/** No screen reaches it. */
export const setIsOrderRefusingLoading = createAction(
  'SET_IS_ORDER_REFUSING_LOADING',
  (isLoading: boolean, orderId: OrderId) => ({payload: {orderId, isLoading}}),
)

export const toggleOrderNoImportantInfoModal = createAction(
  'TOGGLE_ORDER_NO_IMPORTANT_INFO_MODAL',
  (orderId: OrderId) => ({payload: {orderId}}),
)

export const setClientCardData = createAction(
  'SET_CLIENT_CARD_DATA',
  (orderId: OrderId, clientCardData: ClientCardData) => ({payload: {orderId, clientCardData}}),
)

export const setIsLoadingClientCardData = createAction(
  'SET_IS_LOADING_CLIENT_CARD_DATA',
  (orderId: OrderId, isLoading: boolean) => ({payload: {orderId, isLoading}}),
)
