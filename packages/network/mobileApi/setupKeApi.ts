import {AuthTokenService, type LogOutHook} from '../session/AuthTokenService'
import {ApiV2Error} from './apiErrors'
import {apiV2RequestCreator} from './apiV2RequestCreator'
import {fetchKeApiV2} from './fetchKeApiV2'
import {getApiV2RequestParamsCreator} from './getApiV2RequestParamsCreator'
import {initKeApi} from './initKeApi'
import {setupKeApiV2, setupKeApiV2Error} from './keApiRegistry'

/** Ties a refused session to the log-out, and offers the mobile API through its registry. */
export function setupKeApi(logOutHook: LogOutHook) {
  AuthTokenService.init(logOutHook)
  initKeApi(AuthTokenService)
  setupKeApiV2(fetchKeApiV2, apiV2RequestCreator, getApiV2RequestParamsCreator)
  setupKeApiV2Error(item => new ApiV2Error(item))
}
