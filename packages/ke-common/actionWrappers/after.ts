/*
 * Adds a step that follows the work of a thunk creator. `withActionAfter` acts as soon as the work
 * has been started; the others go through `afterSuccess`, which awaits the work, runs the step and
 * returns the work's own result. Work that fails therefore skips the step. Actions are dispatched
 * directly, while thunks and functions go through `runAside`.
 */
import type {Action} from '@reduxjs/toolkit'
import type {AppThunk} from '../store/types'
import {asStepArgs, runAside, type ThunkCreator} from './thunks'

/** Dispatches as soon as the work has started, not when it has ended. */
export const withActionAfter =
  (action: Action) =>
  <Args extends unknown[], Result>(creator: ThunkCreator<Args, Result>): ThunkCreator<Args, Result> =>
  (...args) =>
  (dispatch, ...rest) => {
    // Runs the work up to its first `await`. If it throws before giving a result, the action is
    // not dispatched.
    const result = creator(...args)(dispatch, ...rest)
    dispatch(action)
    return result
  }

type Step<StepResult, StepArgs extends unknown[]> = (
  result: StepResult,
  ...args: StepArgs
) => AppThunk<unknown>

const afterSuccess =
  <StepResult, StepArgs extends unknown[]>(step: Step<StepResult, StepArgs>) =>
  <Args extends [...StepArgs, ...unknown[]], Result extends StepResult>(
    creator: ThunkCreator<Args, Promise<Result>>,
  ): ThunkCreator<Args, Promise<Result>> =>
  (...args) =>
  async (...api) => {
    const result = await creator(...args)(...api)
    // Not awaited, but a synchronous throw here would reject work that has succeeded. `runAside`
    // keeps thunk steps from doing so.
    step(result, ...asStepArgs<StepArgs>(args))(...api)
    return result
  }

export const withActionCreatorAfterAsync = <StepArgs extends unknown[]>(
  createAction: (...args: StepArgs) => Action,
) =>
  afterSuccess<unknown, StepArgs>(
    (_result, ...args) =>
      dispatch =>
        dispatch(createAction(...args)),
  )

export const withActionAfterAsync = (action: Action) => withActionCreatorAfterAsync(() => action)

/** The step gets the result, then the arguments. Nobody waits for it. */
export const withThunkActionAfterAsync = <StepResult, StepArgs extends unknown[]>(
  step: Step<StepResult, StepArgs>,
) =>
  afterSuccess<StepResult, StepArgs>(
    (result, ...args) =>
      (...api) =>
        runAside(() => step(result, ...args)(...api)),
  )

export const withThunkAfterAsync = (thunk: AppThunk<unknown>) =>
  withThunkActionAfterAsync<unknown, []>(() => thunk)

/**
 * What the function returns is dropped, and a failure in it is swallowed by `runAside`.
 */
export const withFunctionAfterAsync = <StepResult, StepArgs extends unknown[]>(
  step: (result: StepResult, ...args: StepArgs) => unknown,
) =>
  withThunkActionAfterAsync<StepResult, StepArgs>(
    (result, ...args) =>
      () =>
        step(result, ...args),
  )
