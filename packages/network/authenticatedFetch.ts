import {httpFetch} from '~/platform/http'
import {os} from '~/platform/os'
import {getToken} from './sessionToken'

const commonHeaders = {
  'x-warp-consumer': 'MOBILE',
  'x-warp-ui-type': os.name.toUpperCase(),
}

/** The phone's fetch with the session and the headers by which the servers know the app. */
export async function fetchWithAuthentication(url: string, init: RequestInit = {}): Promise<Response> {
  const token = await getToken()
  return httpFetch(url, {
    ...init,
    headers: {...commonHeaders, ...(token && {Authorization: `JWT ${token}`}), ...init.headers},
  })
}
