import {APP_NAME} from '@vandro/ke-common/constants/appConstants'
import {APP_VER} from '@vandro/ke-common/release/versions'
import {noop} from '@vandro/utils'
import {launchArguments} from '~/platform/launchArguments'
import {initNativeEndpointsHelpers} from './config/apiConfig'
import {isBuildForDevelopers} from './config/buildSettings'
import {getServerConfig} from './config/serverConfig'
import {setCommonAuthRequestHeadersGetter, setCommonRequestHeadersGetter} from './headers/commonHeaders'
import {UI_APP_HEADER_NAME, UI_VER_HEADER_NAME} from './headers/headerNames'
import {init} from './init'
import {type NetworkLogger, networkLogger} from './networkLogger'
import {getToken, type LogOutHook, removeTokens, setToken} from './session/AuthTokenService'
import {setAuthFetchWrapOptions} from './session/fetchWithAuthentication'

const getAppHeaders = () => ({[UI_APP_HEADER_NAME]: APP_NAME, [UI_VER_HEADER_NAME]: APP_VER})

async function getEndpoints() {
  const {GATE_ENDPOINT, RTP_ENDPOINT, LOG_API_V2} = await getServerConfig()
  return {gateEndpoint: GATE_ENDPOINT, rtpEndpoint: RTP_ENDPOINT, logEndpoint: LOG_API_V2}
}

/** Tells the network which app it serves. Comes before the first request. */
export function setupNetwork(logger: NetworkLogger, logOutHook: LogOutHook) {
  initNativeEndpointsHelpers(getEndpoints, noop)
  setAuthFetchWrapOptions({appId: 'KE'})
  setCommonRequestHeadersGetter(getAppHeaders)
  setCommonAuthRequestHeadersGetter(getAppHeaders)
  init({
    nativeTokenService: {getNativeToken: getToken, setNativeToken: setToken, deleteNativeToken: removeTokens},
    // Looked up at each call: the app's logger gets its working methods later in the start-up.
    logger: {
      debug: (data, message = '') => logger.debug(data, message),
      info: (data, message = '') => logger.info(data, message),
      warn: (data, message = '') => logger.warn(data, message),
      error: (data, message = '') => logger.error(data, message),
    },
    onAccessDeniedGqlError: logOutHook,
  })
}

/** Never in a released build: on Android any app can start this one with arguments, and so with its own account. */
export function adoptLaunchToken() {
  const token = isBuildForDevelopers() && launchArguments.text('authToken')
  if (!token) return
  setToken(token).catch(error =>
    networkLogger.error({msgData: {error}, tags: ['KE_AUTH']}, 'Unable to save jwt token'),
  )
}
