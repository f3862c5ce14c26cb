/*
 * Keeps the server's interface data and the hidden banner kinds in Redux, and adds their slice to
 * the shared `RootState`. An answer replaces the data whole and leaves the hidden kinds alone,
 * which change one at a time.
 */
import {createAction, createReducer} from '@reduxjs/toolkit'
import type {RootState} from '@vandro/ke-common/store/types'
import type {InterfaceData} from './types'

declare module '@vandro/ke-common/store/types' {
  interface RootState {
    interfaceData: {
      data: InterfaceData
      /** Kinds of banners hidden in this run. No screen hides one. */
      hiddenBanners: string[]
    }
  }
}

export const SET_INTERFACE_DATA = 'SET_INTERFACE_DATA'
export const SET_HIDDEN_BANNER = 'SET_HIDDEN_BANNER'
export const SET_VISIBLE_BANNER = 'SET_VISIBLE_BANNER'

/**
 * Wraps the bare kind, so `setHiddenBanner('promo')` carries {type: 'promo'} as its payload.
 */
const withKind = (type: string) => ({payload: {type}})

export const setInterfaceData = createAction<InterfaceData>(SET_INTERFACE_DATA)
export const setHiddenBanner = createAction(SET_HIDDEN_BANNER, withKind)
export const setVisibleBanner = createAction(SET_VISIBLE_BANNER, withKind)

/**
 * The data starts as an empty object, so selectors can read fields before the first answer.
 */
export const interfaceData = createReducer<RootState['interfaceData']>({data: {}, hiddenBanners: []}, on =>
  on
    .addCase(setInterfaceData, (state, {payload}) => {
      // Nothing is merged: a field absent from the new answer is gone.
      state.data = payload
    })
    .addCase(setHiddenBanner, ({hiddenBanners}, {payload}) => {
      // Pushing is fine on Immer's draft. The check keeps each kind in the list once.
      if (!hiddenBanners.includes(payload.type)) hiddenBanners.push(payload.type)
    })
    .addCase(setVisibleBanner, (state, {payload}) => {
      state.hiddenBanners = state.hiddenBanners.filter(kind => kind !== payload.type)
    }),
)
