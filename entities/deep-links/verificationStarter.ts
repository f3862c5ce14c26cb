import type {AppDispatch} from '@vandro/ke-common/store/types'

type Starter = (dispatch: AppDispatch) => Promise<void>

let starter: Starter | undefined

/** The identity check is a feature, and features stand above the links: start-up tells how it is begun. */
export function setVerificationStarter(start: Starter) {
  starter = start
}

export function startVerification(dispatch: AppDispatch) {
  if (!starter) throw new Error('Nobody has told how the verification is started')
  return starter(dispatch)
}
