import {createAction, createReducer} from '@reduxjs/toolkit'
import type {RootState} from './types'

declare module './types' {
  interface RootState {
    shutters: Shutters
  }
}

export interface SuccessPaymentModalState {
  isVisible?: boolean
  /** The popup's button, in place of a plain "Закрыть". */
  closePaymentSuccessModalAction?: {label: string; onClose(): void}
}

export interface BalanceModalState extends SuccessPaymentModalState {
  onSuccess?: () => void
  orderId?: string
  amount?: number
  header?: string
  /** The deep link that a payment page comes back to. */
  returnUrl?: string
}

/** Without a type it means that no form is open. */
export interface FormDescriptor {
  type?: string
  /** What the form is about, such as an order's id. */
  refId?: string
  fromPage?: string
  onCloseCallback?: (result: FormCloseResult) => void
}

export interface FormCloseResult {
  formType: string
  refId: string
  /** "SUBMITTED" when the form was sent; absent when it was closed before its first step had come. */
  status?: string | null
  statusCode?: unknown
}

/** The app-wide overlays that any feature may open. */
interface Shutters {
  /** The offer to write to support after a failure. */
  isRetryError: boolean
  /** The thanks for having written. */
  isRetrySupport: boolean
  /** When the last retry alert whose retry was pressed had appeared, in seconds; 0 before any. */
  lastRetryError: number
  successPaymentModal: SuccessPaymentModalState
  balanceModal: BalanceModalState
  keForm: FormDescriptor
  searchOrderSheet: {isVisible: boolean; routeMessageId: string | null}
}

export const setIsRetryError = createAction<boolean>('SET_IS_RETRY_ERROR')
export const setIsRetrySupport = createAction<boolean>('SET_IS_RETRY_SUPPORT')
export const setLastRetryError = createAction<number>('SET_LAST_RETRY_ERROR')
export const setSuccessPaymentModal = createAction<SuccessPaymentModalState>('SET_SUCCESS_PAYMENT_MODAL')
export const setBalanceModal = createAction<BalanceModalState>('SET_BALANCE_MODAL')
export const setKeForm = createAction<FormDescriptor>('SET_KE_FORM')

export const setBalanceModalVisible = createAction(
  'SET_BALANCE_MODAL_VISIBLE',
  (isVisible: boolean, orderId?: string, amount?: number) => ({payload: {isVisible, orderId, amount}}),
)

export const setSearchOrderSheetVisible = createAction(
  'SET_SEARCH_ORDER',
  (isVisible: boolean, routeMessageId: string | null = null) => ({payload: {isVisible, routeMessageId}}),
)

const ALL_CLOSED: Shutters = {
  isRetryError: false,
  isRetrySupport: false,
  lastRetryError: 0,
  successPaymentModal: {},
  balanceModal: {},
  keForm: {},
  searchOrderSheet: {isVisible: false, routeMessageId: null},
}

const replace =
  <Field extends keyof Shutters>(field: Field) =>
  (shutters: Shutters, {payload}: {payload: Shutters[Field]}) => {
    shutters[field] = payload
  }

export const shuttersReducers = createReducer(ALL_CLOSED, on =>
  on
    .addCase(setIsRetryError, replace('isRetryError'))
    .addCase(setIsRetrySupport, replace('isRetrySupport'))
    .addCase(setLastRetryError, replace('lastRetryError'))
    .addCase(setSuccessPaymentModal, replace('successPaymentModal'))
    .addCase(setBalanceModal, replace('balanceModal'))
    .addCase(setKeForm, replace('keForm'))
    .addCase(setSearchOrderSheetVisible, replace('searchOrderSheet'))
    .addCase(setBalanceModalVisible, (shutters, {payload}) => {
      Object.assign(shutters.balanceModal, payload)
    }),
)

export const getIsRetryError = (state: RootState) => state.shutters.isRetryError
export const getIsRetrySupport = (state: RootState) => state.shutters.isRetrySupport
export const getSuccessPaymentModal = (state: RootState) => state.shutters.successPaymentModal
export const getBalanceModal = (state: RootState) => state.shutters.balanceModal
export const getKeForm = (state: RootState) => state.shutters.keForm
