import {AuthTokenService} from '@vandro/network/session/AuthTokenService'
import {needAuth} from './appActions'
import type {AppDispatch} from './types'

/** The first step of a thunk that asks the server for an account's sake. Without a session it reports `needAuth`. */
export async function hasSession(dispatch: AppDispatch) {
  if (await AuthTokenService.getAccessToken()) return true
  dispatch(needAuth())
  return false
}
