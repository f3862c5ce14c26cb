/*
 * Measures a thunk from its start to its success under one key. A failure leaves before the stop,
 * so its mark stays open.
 */
import {$$_startPerf, $$_stopPerf} from '@vandro/analytics/performance'
import type {ThunkCreator} from './thunks'

/** Only work that succeeds is reported. */
export const withPerformanceLogging =
  (markKey: string) =>
  <Args extends unknown[], Result>(
    creator: ThunkCreator<Args, Result | Promise<Result>>,
  ): ThunkCreator<Args, Promise<Result>> =>
  (...args) =>
  async (...api) => {
    $$_startPerf(markKey)
    const result = await creator(...args)(...api)
    $$_stopPerf(markKey)
    return result
  }
