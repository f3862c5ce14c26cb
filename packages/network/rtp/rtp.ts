import {getApiConfig} from '../config/apiConfig'
import {commonAuthHeaders, getHeaders} from '../headers/commonHeaders'
import {networkLogger} from '../networkLogger'
import {getToken} from '../session/tokenStorage'
import {createRtp} from './createRtp'

/** The app's one realtime socket. */
export const {rtp, initRtp} = createRtp({
  logger: networkLogger,
  rtpEndpoint: async () => (await getApiConfig()).rtpEndpoint,
  headers: getHeaders(commonAuthHeaders),
  getToken,
})
