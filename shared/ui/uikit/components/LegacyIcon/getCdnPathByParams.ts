/*
 * Builds a table of picture paths for the legacy names once, at import, and answers each call with
 * a lookup. No name gives undefined, but a name, size or solidity outside the table throws.
 */
import {getCDNUrl} from '@vandro/utils/cdn'
import {UIKIT_BUCKET} from '../../icons/cdn'
import names from './legacyIconNames.json'

const LOGOS = ['ios', 'masterCard', 'mir', 'visa', 'sbp', 'vkBg', 'google', 'googleColorful']

function pathsOf(name: string): Record<string, string> {
  const plain = {icon16: `icons/16/${name}.png`, icon24: `icons/24/${name}.png`}
  if (LOGOS.includes(name)) return plain
  return {...plain, icon16Solid: `icons/16/${name}Solid.png`, icon24Solid: `icons/24/${name}Solid.png`}
}

export const CDN_PNG_ICONS_PATHS = new Map(names.map(name => [name, pathsOf(name)]))

export interface LegacyIconParams {
  iconName?: string
  solid?: boolean
  /** A named icon comes in 16 and 24. */
  size?: number
}

export function getCdnPathByParams({iconName, solid, size = 16}: LegacyIconParams) {
  if (!iconName) return undefined
  // Size 24 with `solid` looks up `icon24Solid`; without a size the key starts from `icon16`.
  const path = CDN_PNG_ICONS_PATHS.get(iconName)?.[`icon${size}${solid ? 'Solid' : ''}`]
  if (!path) throw new Error('uikit-rn Icon used with unknown iconName')
  return getCDNUrl(`${UIKIT_BUCKET}/${path}`)
}
