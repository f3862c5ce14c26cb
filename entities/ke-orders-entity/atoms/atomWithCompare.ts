import {lazyAccountAtom} from '@vandro/ke-common/account/accountState'
import {atom} from 'jotai'

/** An atom of the account that keeps its value, and notifies nobody, when an equal one is written. */
export function atomWithCompare<Value>(
  createInitial: () => Value,
  areEqual: (a: Value, b: Value) => boolean,
) {
  const valueAtom = lazyAccountAtom(createInitial)
  return atom(
    get => get(valueAtom),
    (get, set, value: Value) => {
      if (!areEqual(get(valueAtom), value)) set(valueAtom, value)
    },
  )
}
