import {HTTP_CODE_FORBIDDEN} from '@vandro/ke-common/constants/appConstants'
import {joinUrl} from '../config/urls'
import {AuthenticationFetchError} from './AuthenticationFetchError'

const TOKEN_CHECK_PATH = '/auth/token/check'

/** The time keeps caches from answering. */
export const tokenCheckUrl = (gate: string) => `${joinUrl(gate, TOKEN_CHECK_PATH)}?dt=${Date.now()}`

export const isTokenCheckUrl = (url: string, gate: string) =>
  url.split('?')[0] === joinUrl(gate, TOKEN_CHECK_PATH)

/** Any other answer is a pass: a gateway in trouble must not sign everybody out. */
export const isTokenRefused = ({status}: Response) => status === HTTP_CODE_FORBIDDEN

export const tokenRefusal = () =>
  new AuthenticationFetchError('Auth token/check forbidden', String(HTTP_CODE_FORBIDDEN), 'forbidden')
