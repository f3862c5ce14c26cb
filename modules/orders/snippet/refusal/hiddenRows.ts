import {atomRenewedBy} from '@vandro/ke-common/account/atomRenewedBy'
import {type Atom, atom, getDefaultStore, type PrimitiveAtom} from 'jotai'
import {useSyncExternalStore} from 'react'
import type {SearchSession} from '~/entities/ke-orders-entity'
import {layoutAnimation} from '~/platform/layoutAnimation'

export type HiddenRows = ReturnType<typeof createHiddenRows>

/**
 * Which orders of a list draw nothing: those whose rows have collapsed, and those that the list's owner has removed.
 * It is not the state of a row, because a refusal outlives a row that is scrolled away.
 */
export function createHiddenRows(sessionAtom: Atom<SearchSession>, removedIdsAtom: PrimitiveAtom<string[]>) {
  const collapsedIdsAtom = atomRenewedBy<string[]>(sessionAtom, () => [])
  const hiddenIdsAtom = atom(get => new Set([...get(collapsedIdsAtom), ...get(removedIdsAtom)]))
  const subscribe = (onChange: () => void) => getDefaultStore().sub(hiddenIdsAtom, onChange)

  return {
    useIsHidden: (orderId: string) =>
      useSyncExternalStore(subscribe, () => getDefaultStore().get(hiddenIdsAtom).has(orderId)),

    collapse(orderId: string) {
      layoutAnimation.animateNext('scaleY')
      getDefaultStore().set(collapsedIdsAtom, ids => [...ids, orderId])
    },

    restore(orderId: string) {
      layoutAnimation.animateNext('scaleY')
      // A slow request can fail after the owner has removed the order.
      for (const idsAtom of [collapsedIdsAtom, removedIdsAtom]) {
        getDefaultStore().set(idsAtom, ids => ids.filter(id => id !== orderId))
      }
    },
  }
}
