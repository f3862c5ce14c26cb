// No screen reaches this: screens read the query cache, by `recordsQuery.ts`.
import {combineReducers, type UnknownAction} from '@reduxjs/toolkit'
import {LoadingState} from '@vandro/ke-common/loading/LoadingState'
import type {RootState} from '@vandro/ke-common/store/types'
import type {OioScreen} from './OioRecord'

/**
 * The selectors below read `state.oio`, so `oioReducers` has to be mounted under the key `oio`, as
 * the test's store does.
 */
declare module '@vandro/ke-common/store/types' {
  interface RootState {
    oio: {screenLoadingState: LoadingState; screen: OioScreen | null}
  }
}

export const SET_OIO_LOADING_STATE = 'SET_OIO_LOADING_STATE'
export const SET_OIO_SCREEN = 'SET_OIO_SCREEN'

export const setOioLoadingState = (loadingState: LoadingState) => ({
  type: SET_OIO_LOADING_STATE,
  loadingState,
})
export const setOioScreen = (data: OioScreen | null) => ({type: SET_OIO_SCREEN, data})

/**
 * Compares the type alone; the predicate then lets the reducer read `loadingState` from an
 * otherwise unknown action.
 */
const setsLoadingState = (action: UnknownAction): action is ReturnType<typeof setOioLoadingState> =>
  action.type === SET_OIO_LOADING_STATE
const setsScreen = (action: UnknownAction): action is ReturnType<typeof setOioScreen> =>
  action.type === SET_OIO_SCREEN

/**
 * Each part answers to its own action, so a change of the loading state leaves the loaded screen
 * in place.
 */
export const oioReducers = combineReducers({
  screenLoadingState: (state: LoadingState = LoadingState.UNKNOWN, action: UnknownAction) =>
    setsLoadingState(action) ? action.loadingState : state,
  // Null is valid data here: `setOioScreen(null)` empties the screen, while an unrelated action
  // returns the same state object.
  screen: (state: OioScreen | null = null, action: UnknownAction) =>
    setsScreen(action) ? action.data : state,
})

export const getOioLoadingState = (state: RootState) => state.oio.screenLoadingState
export const getOioScreen = (state: RootState) => state.oio.screen
