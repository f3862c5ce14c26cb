import {OWN_LINK_SCHEME} from '@vandro/ke-common/release/appLink'
import {STAND_ENDPOINTS, type StandConfig} from '@vandro/network/config/standConfig'

/** Reads a link of the app, as a QR code holds it, or JSON. What may be used of it is decided when it is saved. */
export function parseConfigFromString(text: string): StandConfig {
  if (text.includes(`${OWN_LINK_SCHEME}://`)) {
    const {searchParams} = new URL(text)
    const given = STAND_ENDPOINTS.filter(name => searchParams.has(name))
    return Object.fromEntries(given.map(name => [name, searchParams.get(name)]))
  }
  try {
    return JSON.parse(text) ?? {}
  } catch (cause) {
    throw new Error('Invalid JSON', {cause})
  }
}
