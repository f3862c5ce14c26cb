import {createReducer, isAnyOf} from '@reduxjs/toolkit'
import {isToday} from '@vandro/utils/calendar'
import * as actions from './appActions'
import type {RootState} from './types'

declare module './types' {
  interface RootState {
    isLoading: boolean
    /** The name of the current route. */
    currentScreen: string | null
    /** Bids sent since the rating banner was last shown. */
    bidsCount: number
    /** Ids, with repeats. */
    openedOrdersOnAppStartDay: string[]
    /** The phone is asked at each start, before the store is made. */
    canOpenMapApplication: boolean
    /** Empty before the first start of this installation. */
    appFirstStartDate: string
    appLastOpenedDate: string
    appLastHideDate: string
  }
}

/** So many different orders opened on the first day make that day count as a good one. */
export const REQUESTED_UNIQUE_ORDERS_OPENED_FIRST_DAY = 6

const now = () => new Date().toISOString()

export const appReducers = {
  isLoading: createReducer(false, on => on.addCase(actions.isLoading, (_, {payload}) => payload)),

  currentScreen: createReducer<string | null>(null, on =>
    on.addCase(actions.setCurrentScreen, (_, {payload}) => payload),
  ),

  bidsCount: createReducer(0, on =>
    on.addCase(actions.sentBid, count => count + 1).addCase(actions.reviewBannerShowed, () => 0),
  ),

  openedOrdersOnAppStartDay: createReducer<string[]>([], on =>
    on.addCase(actions.orderIsOpened, (ids, {payload}) => {
      const hasRoom = new Set(ids).size < REQUESTED_UNIQUE_ORDERS_OPENED_FIRST_DAY
      if (hasRoom && isToday(new Date(payload.appFirstStartDate))) ids.push(payload.orderId)
    }),
  ),

  canOpenMapApplication: (canOpen = false) => canOpen,

  appFirstStartDate: createReducer('', on => on.addCase(actions.appStarted, date => date || now())),

  appLastOpenedDate: createReducer(now, on =>
    on.addMatcher(isAnyOf(actions.appStarted, actions.appOpened), now),
  ),

  appLastHideDate: createReducer('', on => on.addCase(actions.appInactive, now)),
}

export const getLoading = (state: RootState) => state.isLoading
export const getCurrentScreen = (state: RootState) => state.currentScreen
export const getAppLastOpenedDate = (state: RootState) => state.appLastOpenedDate
export const getAppLastHideDate = (state: RootState) => state.appLastHideDate
