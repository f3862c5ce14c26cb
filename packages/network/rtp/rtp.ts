/*
 * Wires the socket to configuration, session and HTTP client when the module is first loaded.
 */
import {getApiConfig} from '../config/apiConfig'
import {gqlClient} from '../gql/gqlClient'
import {commonAuthHeaders, getHeaders} from '../headers/commonHeaders'
import {networkLogger} from '../networkLogger'
import {AuthTokenService} from '../session/AuthTokenService'
import {getToken} from '../session/tokenStorage'
import {createRtp} from './createRtp'

/** The app's one realtime socket. */
export const {rtp, initRtp} = createRtp({
  logger: networkLogger,
  rtpEndpoint: async () => (await getApiConfig()).rtpEndpoint,
  headers: getHeaders(commonAuthHeaders),
  getToken,
  // Without a token this stops at null; with one, a refusal goes the debounced way to log-out.
  checkSession: async () => (await getToken()) && AuthTokenService.createRefreshJwtTokenWithRetry()(),
  http: gqlClient,
})
