/*
 * Decides which server addresses are in use and derives the full ones from their bases. A
 * registered getter is asked first; if it gives null, or there is none, the stored configuration
 * answers, and the built-in addresses stand behind both. Storing a configuration also informs the
 * registered listener.
 */
import {keyValueStore} from '~/platform/keyValueStore'
import {readStored} from '~/platform/keyValueStore/readStored'
import {getBuiltInServerConfig} from './serverConfig'
import {joinUrl} from './urls'

export const API_CONFIG_KEY = 'zelkox_rn_api_config'

export interface Endpoints {
  gateEndpoint: string
  rtpEndpoint: string
  /** The base of the log address. */
  logEndpoint: string
}

export type ApiConfig = ReturnType<typeof apiConfigOf>

type EndpointsGetter = () => Promise<Partial<Endpoints> | null>

let getEndpoints: EndpointsGetter | undefined
let onChange: ((endpoints: Endpoints) => void) | undefined

export function initNativeEndpointsHelpers(
  getter: EndpointsGetter,
  listener: (endpoints: Endpoints) => void,
) {
  getEndpoints = getter
  onChange = listener
}

/** Never fails: whatever goes wrong, the built-in addresses answer. */
export async function getApiConfig(): Promise<ApiConfig> {
  try {
    const endpoints = getEndpoints ? await getEndpoints() : null
    // Only null leads on to the store. An object with empty fields counts as an answer, and its
    // gaps are filled from the built-in addresses.
    if (endpoints !== null) return withBuiltIn(endpoints)
    // The stored value already has its paths joined, so it is not derived again:
    // '/log/clientLogger' would get the path a second time. The `await` keeps a failed read inside
    // this `try`.
    return await readStored(API_CONFIG_KEY, withBuiltIn({}))
  } catch {
    return withBuiltIn({})
  }
}

/** Gives nothing when the addresses couldn't be stored. */
export async function setApiConfig(endpoints: Endpoints): Promise<ApiConfig | undefined> {
  try {
    const config = apiConfigOf(endpoints)
    await keyValueStore.setItem(API_CONFIG_KEY, JSON.stringify(config))
    // Called only after the write has succeeded, with the bases as given and not the derived
    // addresses.
    onChange?.(endpoints)
    return config
  } catch {
    return undefined
  }
}

function withBuiltIn({gateEndpoint, rtpEndpoint, logEndpoint}: Partial<Endpoints>) {
  const {GATE_ENDPOINT, RTP_ENDPOINT} = getBuiltInServerConfig()
  return apiConfigOf({
    gateEndpoint: gateEndpoint || GATE_ENDPOINT,
    rtpEndpoint: rtpEndpoint || RTP_ENDPOINT,
    // Unlike the others it has no stand-in: the start-up's getter always gives it.
    logEndpoint: logEndpoint ?? '',
  })
}

/**
 * '/gate' becomes '/gate/graphql', and an empty log base becomes '/clientLogger'. Mind that
 * `logEndpoint` is the base in the argument but the joined address in the result.
 */
function apiConfigOf({gateEndpoint, rtpEndpoint, logEndpoint}: Endpoints) {
  return {
    gateEndpoint,
    rtpEndpoint,
    gqlApi: joinUrl(gateEndpoint, '/graphql'),
    logEndpoint: joinUrl(logEndpoint, '/clientLogger'),
    analyticsEndpoint: joinUrl(gateEndpoint, '/analytics'),
    analyticsV2Endpoint: joinUrl(gateEndpoint, '/analytics_v2'),
  }
}
