import {noop} from '@vandro/utils'
import type {AppThunk} from '../store/types'

export type ThunkCreator<Args extends unknown[], Result> = (...args: Args) => AppThunk<Result>

/** What a thunk is run with: `dispatch`, `getState` and the extra argument. */
export type ThunkApi = Parameters<AppThunk>

/** Starts a step at once. Neither its result nor its failure belongs to the work that it accompanies. */
export function runAside(step: () => unknown) {
  new Promise(resolve => resolve(step())).catch(noop)
}

/** A step may name fewer arguments than the work has. It gets them all, as any callback would. */
export const asStepArgs = <StepArgs extends unknown[]>(args: [...StepArgs, ...unknown[]]) =>
  args as unknown[] as StepArgs
