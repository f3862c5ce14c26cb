import {JsonStorage} from '@vandro/ke-common/storage/JsonStorage'
import {UNFINISHED_KEY} from '@vandro/ke-common/storage/storageKeys'
import {noop} from '@vandro/utils'
import {getDefaultStore} from 'jotai'
import {profileIdAtom} from '~/entities/ke-profile-entity'

type Texts = Record<string, unknown>

const NOTHING = {ownerId: '', texts: {} as Texts}

let held: {ownerId: string; texts: Promise<Texts>} | undefined

function textsOf(ownerId: string) {
  // After a log-out nobody is there, and the texts wait for their owner.
  if (!held || (ownerId && held.ownerId !== ownerId)) held = {ownerId, texts: read(ownerId)}
  return held.texts
}

async function read(ownerId: string) {
  const stored = await JsonStorage.read(UNFINISHED_KEY, NOTHING)
  if (stored.ownerId === ownerId) return stored.texts
  if (ownerId) await JsonStorage.removeItem(UNFINISHED_KEY)
  return {}
}

/**
 * Called for whoever signs in: what somebody else has left half-written goes. A log-out takes nothing away, because a
 * session also ends by itself, even under the press that sends a text.
 */
export const handUnfinishedOverTo = (ownerId: string) => void textsOf(ownerId)

/** What was entered into one form, by a subject such as "bid 17". It belongs to whoever is signed in at the call. */
export function unfinished<Entered>(subject: string) {
  const ownerId = String(getDefaultStore().get(profileIdAtom))
  const texts = textsOf(ownerId)
  async function keep(entered: Entered | undefined) {
    const all = await texts
    if (entered === undefined) delete all[subject]
    else all[subject] = entered
    if (held?.ownerId === ownerId)
      await JsonStorage.saveItem(UNFINISHED_KEY, {ownerId, texts: all}).catch(noop)
  }
  return {
    entered: async () => (await texts)[subject] as Entered | undefined,
    keep,
    forget: () => keep(undefined),
  }
}
