/**
 * Where the marketplace's servers are. The origin is a setting of the build, empty in a browser: there the page and
 * the servers share one.
 */
const API_ORIGIN = process.env.EXPO_PUBLIC_API_ORIGIN ?? ''

export interface ServerConfig {
  MKE_API_V2: string
  GATE_ENDPOINT: string
  WARP_GQL_API: string
}

export function getServerConfig(): ServerConfig {
  const gate = `${API_ORIGIN}/warp/v2`
  return {
    MKE_API_V2: `${API_ORIGIN}/mobile/kedesk/v2/`,
    GATE_ENDPOINT: gate,
    WARP_GQL_API: `${gate}/graphql`,
  }
}
