import {getDefaultStore, type PrimitiveAtom} from 'jotai'
import {lazyAccountAtom} from '../account/accountState'

type Flag = PrimitiveAtom<boolean>

/** How many loads hold each flag up. */
const holdersAtom = lazyAccountAtom(() => new Map<Flag, number>())

/**
 * Raises an account's loading flag for one load, and gives the function that ends this load. The flag falls with the
 * last of the loads that overlap; one that ends after a log-out leaves the next account's flag alone.
 */
export function raiseFlag(flag: Flag) {
  const atoms = getDefaultStore()
  const holders = atoms.get(holdersAtom)

  function count(change: 1 | -1) {
    if (holders !== atoms.get(holdersAtom)) return
    const loads = (holders.get(flag) ?? 0) + change
    holders.set(flag, loads)
    atoms.set(flag, loads > 0)
  }

  count(1)
  return () => count(-1)
}
