import {type Atom, atom, getDefaultStore} from 'jotai'
import {useSyncExternalStore} from 'react'
import {hiddenRefusedIdsAtom} from '~/entities/ke-orders-entity'

/**
 * Makes the hook that tells whether an order of a list draws nothing: it is refused, or removed from this list. Only
 * the row of the order that comes or goes is drawn again.
 */
export function createIsHiddenHook(removedIdsAtom: Atom<string[]>) {
  const hiddenIdsAtom = atom(get => new Set([...get(hiddenRefusedIdsAtom), ...get(removedIdsAtom)]))
  const subscribe = (onChange: () => void) => getDefaultStore().sub(hiddenIdsAtom, onChange)
  return (orderId: string) =>
    useSyncExternalStore(subscribe, () => getDefaultStore().get(hiddenIdsAtom).has(orderId))
}
