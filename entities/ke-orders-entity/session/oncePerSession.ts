import {atomRenewedBy} from '@vandro/ke-common/account/atomRenewedBy'
import {type Atom, getDefaultStore} from 'jotai'
import type {SearchSession} from './SearchSession'

/**
 * What it gives is true for a key only the first time in a session of the board or of the map. For events that are
 * sent once: a row can't remember them, because a list unmounts far rows or gives them to other items.
 */
export function oncePerSession(sessionAtom: Atom<SearchSession>) {
  const takenAtom = atomRenewedBy(sessionAtom, () => new Set<string>())
  return (key: string) => {
    const taken = getDefaultStore().get(takenAtom)
    const isFirst = !taken.has(key)
    taken.add(key)
    return isFirst
  }
}
