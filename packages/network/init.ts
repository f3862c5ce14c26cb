/*
 * Start-up hands its logger, token service and access-denied callback to the modules that use
 * them.
 */
import {setOnAccessDenied} from './gql/gqlRequest'
import {type NetworkLogger, networkLogger} from './networkLogger'
import {type NativeTokenService, setNativeTokenService} from './session/tokenStorage'

interface NetworkOptions {
  logger: NetworkLogger
  nativeTokenService?: NativeTokenService
  onAccessDeniedGqlError?: () => unknown
}

export function init({logger, nativeTokenService, onAccessDeniedGqlError}: NetworkOptions) {
  // Copies into the shared object, so modules that already imported it log through these methods.
  Object.assign(networkLogger, logger)
  setNativeTokenService(nativeTokenService)
  setOnAccessDenied(onAccessDeniedGqlError)
}
