import {drawIcon, type SizedIcon} from './drawIcon'
import iconNames from './iconNames.json'
import {sizedIconName} from './sizedIconName'

/** The components of one size by their names. `scripts/generateIcons.ts` tells the compiler of them. */
export function createSizedIcons(size: number) {
  const icons: Record<string, SizedIcon> = {}
  for (const name of iconNames) {
    const displayName = sizedIconName(size, name)
    const icon: SizedIcon = props => drawIcon(size, name, props)
    icons[displayName] = Object.assign(icon, {displayName})
  }
  return icons
}
