import {chooseErrorLogLevel, DomainEnum} from '@vandro/ke-logger'
import {AuthTokenService} from '@vandro/network/session/AuthTokenService'
import {useEffect, useState} from 'react'
import {isAllowedZelkoWebViewUrl, withUrlScheme} from '~/entities/deep-links'
import {fetchKeToken} from './fetchKeToken'
import {getAuthorizedUrl, withoutSession} from './getAuthorizedUrl'

type PageAddress = {status: 'loading'} | {status: 'failed'; reload(): void} | {status: 'ready'; uri: string}

/** What the page is loaded from. Only the marketplace's own pages are given the session. */
export function usePageAddress(uri: string, needAuth: boolean): PageAddress {
  const getsSession = needAuth && isAllowedZelkoWebViewUrl(uri)
  const [authorized, setAuthorized] = useState<PageAddress>({status: 'loading'})

  const isDue = getsSession && authorized.status === 'loading'

  useEffect(() => {
    if (!isDue) return
    let isWanted = true
    const reload = () => setAuthorized({status: 'loading'})
    void addSession(uri).then(address => {
      if (isWanted) setAuthorized(address ? {status: 'ready', uri: address} : {status: 'failed', reload})
    })
    return () => {
      isWanted = false
    }
  }, [uri, isDue])

  return getsSession ? authorized : {status: 'ready', uri}
}

async function addSession(givenUri: string) {
  const uri = withoutSession(givenUri)
  // Asked without a session, the server refuses, and that would put the login in the page's place.
  if (!(await AuthTokenService.getAccessToken())) return uri
  const token = await fetchKeToken().catch(error =>
    chooseErrorLogLevel({error, tags: [DomainEnum.KE_CORE]}, 'Error while fetching ke_token'),
  )
  return token ? getAuthorizedUrl(withUrlScheme(uri.trim()), undefined, token) : undefined
}
