import {isAction} from '@reduxjs/toolkit'
import type {AppMiddleware} from '@vandro/ke-common/store/types'
import {DomainEnum, logger} from '@vandro/ke-logger'

/** An exception during a dispatch is logged and becomes its result: whoever dispatches never sees it thrown. */
export const errorCatch: AppMiddleware = () => next => action => {
  try {
    return next(action)
  } catch (error) {
    const type = isAction(action) ? action.type : ''
    const message = error instanceof Error ? error.message : ''
    // The action's type only: the rest may hold people's messages and names.
    logger.error({msgData: {error}, tags: [DomainEnum.KE_CORE]}, `Store [ACTION_TYPE=${type}] ${message}`)
    return error
  }
}
