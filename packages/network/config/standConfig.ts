import {getStandHosts, isBuildForDevelopers} from './buildSettings'
import {parseUrl} from './urls'

export const STAND_ENDPOINTS = ['MKE_API_V2', 'LOG_API', 'GATE_ENDPOINT', 'RTP_ENDPOINT'] as const

/** The addresses by which a developer points the app at another stand. */
export type StandConfig = Partial<Record<(typeof STAND_ENDPOINTS)[number], string>>

const LOCAL_HOSTS = ['localhost', '127.0.0.1']

/** Address readers disagree on the host of a text with these, and the phone sends by its own reader. */
const AMBIGUOUS = /[\\@\s]/

/**
 * A stand gets the session and the login codes, and anybody can send a link that offers one: only the hosts that the
 * build lists are trusted.
 */
function isTrustedEndpoint(endpoint: unknown) {
  const url = typeof endpoint === 'string' && !AMBIGUOUS.test(endpoint) && parseUrl(endpoint)
  if (!url) return false
  const [protocols, hosts]: [string[], string[]] = isBuildForDevelopers()
    ? [
        ['https:', 'http:'],
        [...getStandHosts(), ...LOCAL_HOSTS],
      ]
    : [['https:'], getStandHosts()]
  return protocols.includes(url.protocol) && hosts.includes(url.hostname)
}

export const isRefusedMember = (name: string, value: unknown) =>
  STAND_ENDPOINTS.some(endpoint => endpoint === name) && !isTrustedEndpoint(value)

/** The offered configuration without the endpoints that aren't trusted. Members with other names stay. */
export function acceptStandConfig(offered: unknown): StandConfig {
  if (typeof offered !== 'object' || offered === null) return {}
  return Object.fromEntries(Object.entries(offered).filter(([name, value]) => !isRefusedMember(name, value)))
}
