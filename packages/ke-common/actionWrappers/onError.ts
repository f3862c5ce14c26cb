import {chooseErrorLogLevel} from '@vandro/ke-logger'
import {isEndOfSession} from '@vandro/network/session/watchSession'
import {type SnackbarMessage, showError} from '../store/snackbarQueue'
import type {AppThunk} from '../store/types'
import {asStepArgs, type ThunkApi, type ThunkCreator} from './thunks'

/** Ends the failure with the result of the handler, which gets the error, then the arguments. */
export const withThunkActionOnErrorAsync =
  <StepArgs extends unknown[], Handled>(
    handler: (error: unknown, ...args: StepArgs) => AppThunk<Handled | Promise<Handled>>,
  ) =>
  <Args extends [...StepArgs, ...unknown[]], Result>(
    creator: ThunkCreator<Args, Promise<Result>>,
  ): ThunkCreator<Args, Promise<Result | Handled>> =>
  (...args) =>
  (...api) =>
    creator(...args)(...api).catch(error => handler(error, ...asStepArgs<StepArgs>(args))(...api))

export const withThunkOnErrorAsync = <Handled>(
  handler: (error: unknown, ...api: ThunkApi) => Handled | Promise<Handled>,
) =>
  withThunkActionOnErrorAsync<[], Handled>(
    error =>
      (...api) =>
        handler(error, ...api),
  )

/** Shows the error snackbar, unless a log-out or a refused session ended the work, and fails on. */
export const withCustomUIErrorHandler = (options?: Partial<SnackbarMessage>) =>
  withThunkOnErrorAsync<never>((error, dispatch) => {
    if (!isEndOfSession(error)) dispatch(showError(options))
    throw error
  })

export const withDefaultUIErrorHandler = withCustomUIErrorHandler()

/** Logs the failure and fails on. */
export const withErrorLogging = (message = '') =>
  withThunkOnErrorAsync<never>(error => {
    chooseErrorLogLevel({error}, message)
    throw error
  })
