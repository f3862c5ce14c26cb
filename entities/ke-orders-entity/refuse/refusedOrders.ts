import {accountAtom} from '@vandro/ke-common/account/accountState'
import {atom} from 'jotai'

/**
 * What the specialist has refused, also while the server doesn't know of it yet. No list draws these orders, whichever
 * load has brought them, until an undo or a failure gives them back.
 */
const refusedIdsAtom = accountAtom<string[]>([])

/** Those of them whose rows have slid out but still hold their place. */
const leavingIdsAtom = accountAtom<string[]>([])

/** They draw nothing, wherever they stand. */
export const hiddenRefusedIdsAtom = atom(get => {
  const leavingIds = get(leavingIdsAtom)
  return new Set(get(refusedIdsAtom).filter(id => !leavingIds.includes(id)))
})

/** The orders that have left the board, or the map's sheet, with no undo left. Each new list empties its own. */
export const hiddenOrderIdListAtom = accountAtom<string[]>([])
export const mapHiddenOrderIdListAtom = accountAtom<string[]>([])

/** A refusal is on its way: the server would still list the order. */
export const isRefusingOrderAtom = accountAtom(false)

const without = (orderId: string) => (ids: string[]) => ids.filter(id => id !== orderId)
const including = (orderId: string) => (ids: string[]) => [...without(orderId)(ids), orderId]

/** Its row closes the gap later, by `collapseRefusedAtom`. */
export const refuseOrderAtom = atom(null, (_get, set, orderId: string) => {
  set(leavingIdsAtom, including(orderId))
  set(refusedIdsAtom, including(orderId))
})

export const collapseRefusedAtom = atom(null, (_get, set, orderId: string) => {
  set(refusedIdsAtom, including(orderId))
  set(leavingIdsAtom, without(orderId))
})

/** For a new list, which has never shown the rows that are leaving the one before. */
export const collapseAllRefusedAtom = atom(null, (_get, set) => set(leavingIdsAtom, []))

/** Also when a slow refusal fails after the order was removed. */
export const giveRefusedBackAtom = atom(null, (_get, set, orderId: string) => {
  for (const idsAtom of [refusedIdsAtom, leavingIdsAtom, hiddenOrderIdListAtom, mapHiddenOrderIdListAtom]) {
    set(idsAtom, without(orderId))
  }
})
