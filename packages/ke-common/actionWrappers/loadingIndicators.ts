/*
 * Reports the course of a thunk as a `LoadingState`: `LOADING`, then `SUCCESS` or `ERROR`.
 * `indicateLoading` holds the whole sequence, and the exported wrappers choose whether it writes
 * to the redux store or to a jotai atom and, for the blocking ones, where it reads the state. The
 * result or the error of the work is handed on unchanged.
 */
import type {Action} from '@reduxjs/toolkit'
import {getDefaultStore, type WritableAtom} from 'jotai'
import {watchAccount} from '../account/accountState'
import {LoadingState} from '../loading/LoadingState'
import type {AppDispatch, RootState} from '../store/types'
import type {ThunkCreator} from './thunks'

type StateSetter = (state: LoadingState) => Action
type LoadingAtom = WritableAtom<LoadingState, [LoadingState], unknown>

/** With `read` it refuses to start while the state is `LOADING`. Work that ends after a log-out writes no state. */
const indicateLoading =
  (write: (state: LoadingState, dispatch: AppDispatch) => void, read?: (root: RootState) => LoadingState) =>
  <Args extends unknown[], Result>(
    creator: ThunkCreator<Args, Result | Promise<Result>>,
  ): ThunkCreator<Args, Promise<Result>> =>
  (...args) =>
  async (dispatch, getState, extra) => {
    // Nothing may be awaited between the check and the write, or two starts would both pass.
    if (read?.(getState()) === LoadingState.LOADING) throw new Error('Loading is already in progress.')
    // Taken before the work starts: taken after it, this would watch the account of whoever is
    // signed in by then.
    const account = watchAccount()
    write(LoadingState.LOADING, dispatch)
    // The refusal above stays outside this `try`, or it would write `ERROR` over the `LOADING` of
    // the run under way.
    try {
      const result = await creator(...args)(dispatch, getState, extra)
      if (account.isCurrent()) write(LoadingState.SUCCESS, dispatch)
      return result
    } catch (error) {
      if (account.isCurrent()) write(LoadingState.ERROR, dispatch)
      throw error
    }
  }

const toStore = (setState: StateSetter) => (state: LoadingState, dispatch: AppDispatch) =>
  dispatch(setState(state))

const toAtom = (atom: LoadingAtom) => (state: LoadingState) => getDefaultStore().set(atom, state)

export const withLoadingIndicator = (setState: StateSetter) => indicateLoading(toStore(setState))

/**
 * `select` has to read the state that `setState` writes, or a run under way goes unnoticed.
 */
export const withBlockingLoadingIndicator = (
  setState: StateSetter,
  select: (root: RootState) => LoadingState,
) => indicateLoading(toStore(setState), select)

export const withJotaiLoadingIndicator = (atom: LoadingAtom) => indicateLoading(toAtom(atom))

export const withJotaiBlockingLoadingIndicator = (atom: LoadingAtom) =>
  indicateLoading(toAtom(atom), () => getDefaultStore().get(atom))
