import {createAction} from '@reduxjs/toolkit'

export const appStarted = createAction('APP_STARTED')
export const appOpened = createAction('APP_OPENED')
export const appInactive = createAction('APP_INACTIVE')

export const setCurrentScreen = createAction<string>('SET_CURRENT_SCREEN')

export const isLoading = createAction<boolean>('IS_LOADING')

/** A thunk found no session and gave up. Nothing acts on it. */
export const needAuth = createAction('NEED_AUTH')

/** The account is gone: the state returns to what belongs to the installation. Only `logOut` dispatches it. */
export const logOutReact = createAction('LOG_OUT')

/** Asks for a whole log-out from code that can't import it. */
export const logOutAdapter = createAction('LOG_OUT_ADAPTER')

export const sentBid = createAction('SENT_BID', (bid: {order_id: number}) => ({payload: {bid}}))

export const orderIsOpened = createAction(
  'ORDER_IS_OPENED',
  (orderId: string, appFirstStartDate: string) => ({
    payload: {orderId, appFirstStartDate},
  }),
)

export const reviewBannerShowed = createAction('ReviewBannerShowed')
