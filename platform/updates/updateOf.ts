import type {Update} from './contract'

/** The update server writes what the app must know of an update into the manifest's "extra". */
export function updateOf(manifest?: {id: string; extra?: object}): Update | undefined {
  if (!manifest) return undefined
  const {id, extra = {}} = manifest
  const releaseId = 'releaseId' in extra ? extra.releaseId : undefined
  return {
    id,
    isMandatory: 'mandatory' in extra && extra.mandatory === true,
    releaseId: typeof releaseId === 'number' || typeof releaseId === 'string' ? releaseId : undefined,
  }
}
