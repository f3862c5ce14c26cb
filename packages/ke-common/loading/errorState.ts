import {getDefaultStore, useAtomValue} from 'jotai'
import {useCallback} from 'react'
import {accountAtom} from '../account/accountState'

export const BOARD_SCREEN_ID = 'BOARD_SCREEN_ID'
export const MAP_SCREEN_ID = 'MAP_SCREEN_ID'
export const MESSENGERS_SCREEN_ID = 'MESSENGERS_SCREEN_ID'

export type ScreenId = typeof BOARD_SCREEN_ID | typeof MAP_SCREEN_ID | typeof MESSENGERS_SCREEN_ID

export const ErrorTypeEnum = {NETWORK: 'network', DEFAULT: 'default'} as const

export type ErrorType = (typeof ErrorTypeEnum)[keyof typeof ErrorTypeEnum]

interface ScreenError {
  type: ErrorType
  screenId: ScreenId
}

/** Which screens show an error in place of their content. */
export const errorStateAtom = accountAtom<Partial<Record<ScreenId, ScreenError | null>>>({})

function setEntry(screenId: ScreenId, entry: ScreenError | null) {
  getDefaultStore().set(errorStateAtom, entries => ({...entries, [screenId]: entry}))
}

export const setErrorState = (type: ErrorType, screenId: ScreenId) => setEntry(screenId, {type, screenId})

export const clearErrorState = (screenId: ScreenId) => setEntry(screenId, null)

export function useAppError(screenId: ScreenId) {
  const error = useAtomValue(errorStateAtom)[screenId]
  const setError = useCallback((type: ErrorType) => setErrorState(type, screenId), [screenId])
  const clearError = useCallback(() => clearErrorState(screenId), [screenId])
  return {error, hasError: Boolean(error), setError, clearError}
}
