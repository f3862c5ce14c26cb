import type {MiddlewareAPI} from '@reduxjs/toolkit'
import type {AppDispatch, AppMiddleware, RootState} from './types'

/** A middleware that lets every action reach the reducers first, and then acts on it. */
export const afterReducers =
  (act: (action: unknown, store: MiddlewareAPI<AppDispatch, RootState>) => void): AppMiddleware =>
  store =>
  next =>
  action => {
    const result = next(action)
    act(action, store)
    return result
  }
