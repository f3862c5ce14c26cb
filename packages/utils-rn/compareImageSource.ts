// No screen reaches this.
import {hasProp} from '@vandro/utils'

/** Whether both are the same packed picture or have the same address. Lists of sources are never equal. */
export function compareImageSource(a: unknown, b: unknown) {
  if (typeof a === 'number') return a === b
  return hasProp(a, 'uri') && hasProp(b, 'uri') && a.uri === b.uri
}
