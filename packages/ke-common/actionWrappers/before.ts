// No screen reaches this.
import type {Action} from '@reduxjs/toolkit'
import type {AppThunk} from '../store/types'
import {asStepArgs, runAside, type ThunkCreator} from './thunks'

/**
 * Runs the step and then the work in one synchronous pass, and returns just what the work's thunk
 * returns, so it also fits work that gives no promise. A step that throws synchronously keeps the
 * work from starting; one that goes through `runAside` can't.
 */
const before =
  <StepArgs extends unknown[]>(step: ThunkCreator<StepArgs, unknown>) =>
  <Args extends [...StepArgs, ...unknown[]], Result>(
    creator: ThunkCreator<Args, Result>,
  ): ThunkCreator<Args, Result> =>
  (...args) =>
  (...api) => {
    step(...asStepArgs<StepArgs>(args))(...api)
    return creator(...args)(...api)
  }

export const withActionCreatorBefore = <StepArgs extends unknown[]>(
  createAction: (...args: StepArgs) => Action,
) =>
  before<StepArgs>(
    (...args) =>
      dispatch =>
        dispatch(createAction(...args)),
  )

/**
 * The creator ignores the arguments it is handed, so the same action object is dispatched at each
 * call.
 */
export const withActionBefore = (action: Action) => withActionCreatorBefore(() => action)

// An action is done at once, so these two have nothing to wait for.
export const withActionBeforeAsync = withActionBefore

export const withActionCreatorBeforeAsync = withActionCreatorBefore

/** Doesn't wait for the step. */
export const withThunkActionBefore = <StepArgs extends unknown[]>(step: ThunkCreator<StepArgs, unknown>) =>
  before<StepArgs>(
    (...args) =>
      (...api) =>
        runAside(() => step(...args)(...api)),
  )

/**
 * The thunk gets none of the work's arguments, and its failure doesn't stop the work.
 */
export const withThunkBefore = (thunk: AppThunk<unknown>) => withThunkActionBefore(() => thunk)

/** Waits for the step; when it fails, the work doesn't start. */
export const withThunkActionBeforeAsync =
  <StepArgs extends unknown[]>(step: ThunkCreator<StepArgs, unknown>) =>
  <Args extends [...StepArgs, ...unknown[]], Result>(creator: ThunkCreator<Args, Result>) =>
  (...args: Args): AppThunk<Promise<Awaited<Result>>> =>
  async (...api): Promise<Awaited<Result>> => {
    // A rejection leaves the function here, before the creator has even been called. With the
    // `await`, the wrapped thunk gives a promise even where the work itself is synchronous.
    await step(...asStepArgs<StepArgs>(args))(...api)
    return await creator(...args)(...api)
  }

export const withThunkBeforeAsync = (thunk: AppThunk<unknown>) => withThunkActionBeforeAsync(() => thunk)
