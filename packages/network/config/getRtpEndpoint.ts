// No screen reaches this: the socket has its address from `apiConfig.ts`.
import {webPage} from '~/platform/webPage'

const MAIN_REALTIME_HOST = 'online.zelko.example'

/** One of the marketplace's own domains, with at most one label before it. */
const OWN_DOMAIN = /^(?:[a-z0-9]+\.)?(zelko\.(?:example|test))/

/** The realtime address for a web page of the marketplace, found by the page's host. */
export function getRtpEndpoint({
  queryParamsFromOptions,
}: {
  queryParamsFromOptions?: Record<string, string>
} = {}) {
  const host = `online.${webPage.host.replace(OWN_DOMAIN, '$1')}`
  const query = new URLSearchParams({
    ...queryParamsFromOptions,
    new_auth: '1',
    wtfId: webPage.globalText('__wtfId'),
    appId: webPage.globalText('__appId') || 'ZELKO',
  })
  return `${host === MAIN_REALTIME_HOST ? 'https:' : ''}//${host}/socket.io?${query}`
}
