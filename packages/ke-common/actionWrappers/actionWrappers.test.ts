/*
 * Runs the wrappers around one thunk that records its start and its end, so that the joined
 * `trail` shows where a wrapper put its own step. A small `dispatch` takes the place of the store:
 * it runs thunks and records the types of plain actions. Two tables cover the order on success and
 * the handing on of a failure; the tests after them cover handled errors, refused starts and
 * performance marks.
 */
import type {UnknownAction} from '@reduxjs/toolkit'
import {performanceFacade} from '@vandro/analytics/performance'
import {logger} from '@vandro/ke-logger'
import {createManageablePromise} from '@vandro/utils'
import {atom, getDefaultStore} from 'jotai'
import {LoadingState} from '../loading/LoadingState'
import type {AppDispatch, AppThunk, RootState} from '../store/types'
import * as wrap from './index'

const failure = new Error('refused')
let trail: string[] = []

/**
 * Thunks get this same `dispatch`, so what they dispatch in turn lands in the trail too.
 */
const dispatch = ((action: UnknownAction | AppThunk) =>
  typeof action === 'function'
    ? action(dispatch, () => ({}) as RootState, undefined)
    : trail.push(action.type)) as AppDispatch

/** Succeeds with "saved" for a positive id. */
const save =
  (id: number): AppThunk<Promise<string>> =>
  async () => {
    trail.push('start')
    // The pause tells a step at the start of the work from one after it: `withActionAfter` gives
    // 'start, step, end', `withActionAfterAsync` gives 'start, end, step'.
    await Promise.resolve()
    trail.push('end')
    if (id < 0) throw failure
    return 'saved'
  }

/**
 * The arguments become part of the type, so the trail shows what a step was given: `step('saved',
 * 7)` is recorded as 'step saved 7'.
 */
const step = (...args: unknown[]) => ({type: ['step', ...args].join(' ')})
const stepThunk =
  (...args: unknown[]): AppThunk =>
  () =>
    void dispatch(step(...args))
const slowStep =
  (...args: unknown[]): AppThunk<Promise<void>> =>
  async () => {
    // Longer than the pause inside `save`. If the wrapper didn't wait for the step, 'step 7' would
    // come after 'end'.
    await new Promise(setImmediate)
    dispatch(step(...args))
  }
/**
 * Serves as the thunk itself. As it runs aside, its rejection must change neither the result nor
 * the trail.
 */
const failingStep = () => Promise.reject(new Error('the step failed'))
const setState = (state: LoadingState) => ({type: state})

beforeEach(() => {
  trail = []
})

test.each<[string, typeof save, string]>([
  ['withActionBefore', wrap.withActionBefore(step())(save), 'step, start, end'],
  ['withActionCreatorBefore', wrap.withActionCreatorBefore(step)(save), 'step 7, start, end'],
  ['withThunkBefore', wrap.withThunkBefore(failingStep)(save), 'start, end'],
  ['withThunkActionBefore', wrap.withThunkActionBefore(stepThunk)(save), 'step 7, start, end'],
  ['withThunkBeforeAsync', wrap.withThunkBeforeAsync(stepThunk())(save), 'step, start, end'],
  ['withThunkActionBeforeAsync', wrap.withThunkActionBeforeAsync(slowStep)(save), 'step 7, start, end'],
  ['withActionAfter', wrap.withActionAfter(step())(save), 'start, step, end'],
  ['withActionAfterAsync', wrap.withActionAfterAsync(step())(save), 'start, end, step'],
  ['withActionCreatorAfterAsync', wrap.withActionCreatorAfterAsync(step)(save), 'start, end, step 7'],
  ['withThunkAfterAsync', wrap.withThunkAfterAsync(failingStep)(save), 'start, end'],
  ['withThunkActionAfterAsync', wrap.withThunkActionAfterAsync(stepThunk)(save), 'start, end, step saved 7'],
  [
    'withFunctionAfterAsync',
    wrap.withFunctionAfterAsync((result: string, id: number) => trail.push(result + id))(save),
    'start, end, saved7',
  ],
  ['withLoadingIndicator', wrap.withLoadingIndicator(setState)(save), 'loading, start, end, success'],
  ['withDefaultUIErrorHandler', wrap.withDefaultUIErrorHandler(save), 'start, end'],
])('%s gives the result of the work', async (_name, wrapped, expected) => {
  expect(await dispatch(wrapped(7))).toBe('saved')
  expect(trail.join(', ')).toBe(expected)
})

// The id -1 makes `save` throw after 'end'. An empty trail means that the work never started.
test.each<[string, typeof save, string]>([
  ['withThunkBeforeAsync', wrap.withThunkBeforeAsync(() => Promise.reject(failure))(save), ''],
  ['withActionAfterAsync', wrap.withActionAfterAsync(step())(save), 'start, end'],
  ['withLoadingIndicator', wrap.withLoadingIndicator(setState)(save), 'loading, start, end, error'],
  ['withDefaultUIErrorHandler', wrap.withDefaultUIErrorHandler(save), 'start, end, SHOW_ERROR'],
])('%s hands a failure on', async (_name, wrapped, expected) => {
  await expect(dispatch(wrapped(-1))).rejects.toBe(failure)
  expect(trail.join(', ')).toBe(expected)
})

test('a handler ends the failure with its own result', async () => {
  const handled = wrap.withThunkActionOnErrorAsync((error, id: number) => () => [error, id])(save)
  expect(await dispatch(handled(-1))).toEqual([failure, -1])
})

test('a second start in the same turn is refused and logged, and the first goes on', async () => {
  const logError = jest.spyOn(logger, 'error')
  // Begins at `ERROR` to show that a failed load may be started again; only `LOADING` blocks.
  const state = atom(LoadingState.ERROR)
  const answer = createManageablePromise<string>()
  const load = wrap.withErrorLogging('load error')(
    wrap.withJotaiBlockingLoadingIndicator(state)(() => () => answer.promise),
  )

  // Not awaited: the thunk runs synchronously as far as the open promise, so the state is already
  // `LOADING` when the second start reads it.
  const first = dispatch(load())
  await expect(dispatch(load())).rejects.toThrow('Loading is already in progress.')
  expect(logError).toHaveBeenCalledWith(expect.anything(), 'load error')
  // The refused start must not put `ERROR` over the state of the load that goes on.
  expect(getDefaultStore().get(state)).toBe(LoadingState.LOADING)

  answer.res('loaded')
  expect(await first).toBe('loaded')
  expect(getDefaultStore().get(state)).toBe(LoadingState.SUCCESS)
})

test('a refused start changes nothing in the store', async () => {
  const blocked = wrap.withBlockingLoadingIndicator(setState, () => LoadingState.LOADING)(save)
  await expect(dispatch(blocked(7))).rejects.toThrow('Loading is already in progress.')
  expect(trail).toEqual([])
})

test('only work that succeeds stops its mark', async () => {
  const timed = wrap.withPerformanceLogging('Save')(save)
  await dispatch(timed(7))
  // After a success the wrapper has already stopped the mark, so there is nothing left to stop;
  // after a failure the mark is still there.
  expect(performanceFacade.stopTrackingBase('Save')).toBeNull()
  await expect(dispatch(timed(-1))).rejects.toBe(failure)
  expect(performanceFacade.stopTrackingBase('Save')).not.toBeNull()
})
